/*
 * Evaluates a condition in three passes: Tokenise cuts the text into tokens, ToPostfix orders them
 * by precedence, and Evaluate works them off on a stack, looking names up in the caller's context.
 * For "level >= 10 && totalRewardedCount > 2" the postfix order is level, 10, >=,
 * totalRewardedCount, 2, >, &&. With level 12 and a count of 2 this gives true and false, hence
 * false. The passes report bad input by throwing, and EvaluateExpression turns that into false. No
 * state is kept between calls.
 */
using System.Collections.Frozen;

namespace Ashbrand.Game.Shell;

/// <summary>
/// Decides conditions that come from afar, such as: level &gt;= 10 &amp;&amp; totalRewardedCount &gt; 2. What it
/// can't understand is false.
/// </summary>
public sealed class ExpressionParser
{
    /// <summary>
    /// Bounds the work that one text can cause: 2000 characters are still evaluated, 2001 are false
    /// at once.
    /// </summary>
    const int LongestExpression = 2000;

    /// <summary>
    /// A higher number binds tighter. Tokenise also uses the keys to recognise operators of two
    /// characters, so a new one needs an entry here, its characters in Operators and a case in
    /// Combine.
    /// </summary>
    static readonly FrozenDictionary<string, int> precedence = new Dictionary<string, int>
    {
        ["||"] = 1,
        ["&&"] = 2,
        ["=="] = 3,
        ["!="] = 3,
        ["<"] = 4,
        [">"] = 4,
        ["<="] = 4,
        [">="] = 4,
        ["!"] = 5,
    }.ToFrozenDictionary();

    enum TokenType
    {
        Value,
        Identifier,
        Operator,
        LeftParen,
        RightParen,
    }

    /// <summary>
    /// Value is set only for literals; Text carries a name or an operator sign.
    /// </summary>
    readonly record struct Token(TokenType Type, string Text, object? Value = null);

    public bool EvaluateExpression(IReadOnlyDictionary<string, object> context, string expression)
    {
        if (expression.Length > LongestExpression)
            return false;
        try
        {
            // Malformed text and failed parsing throw FormatException, an empty stack
            // InvalidOperationException. Both mean that the condition wasn't understood, and the
            // filter lets other exceptions through.
            return ToBool(Evaluate(ToPostfix(Tokenise(expression)), context));
        }
        catch (Exception failure) when (failure is FormatException or InvalidOperationException)
        {
            return false;
        }
    }

    static List<Token> Tokenise(string text)
    {
        const string Operators = "!&<=>|";
        var tokens = new List<Token>();
        int i = 0;
        while (i < text.Length)
        {
            char c = text[i];
            // From here on, i points behind c and start at it.
            int start = i++;
            if (char.IsWhiteSpace(c))
                continue;
            if (c is '(' or ')')
            {
                tokens.Add(new(c == '(' ? TokenType.LeftParen : TokenType.RightParen, ""));
            }
            else if (c == '"')
            {
                // There is no escape character, so a text can't contain a quotation mark.
                int end = text.IndexOf('"', i);
                if (end < 0)
                    throw new FormatException("A text has no end.");
                tokens.Add(new(TokenType.Value, "", text[i..end]));
                i = end + 1;
            }
            else if (Operators.Contains(c))
            {
                // Takes two characters if they form a known operator: ">=" is one token, while
                // "!!" stays two. A lone "&" becomes a token too and is refused later.
                if (i < text.Length && precedence.ContainsKey(text[start..(i + 1)]))
                    i++;
                tokens.Add(new(TokenType.Operator, text[start..i]));
            }
            else
            {
                // A word runs until a blank, parenthesis, quotation mark or operator character. A
                // minus sign is none of these, so "level-1" is a single word.
                while (i < text.Length && !char.IsWhiteSpace(text[i]) && !Ends(text[i]))
                    i++;
                tokens.Add(Word(text[start..i]));
            }
        }
        return tokens;

        static bool Ends(char c) => c is '(' or ')' or '"' || Operators.Contains(c);
    }

    static Token Word(string word)
    {
        // Case counts: "True" isn't a literal but a name to look up in the context.
        if (word is "true" or "false")
            return new(TokenType.Value, "", word == "true");
        return Numbers.TryRead(word, out float number)
            ? new(TokenType.Value, "", (double)number)
            : new(TokenType.Identifier, word);
    }

    /// <summary>Operands first, operators behind them.</summary>
    static List<Token> ToPostfix(List<Token> tokens)
    {
        var postfix = new List<Token>();
        var open = new Stack<Token>();
        foreach (var token in tokens)
        {
            switch (token.Type)
            {
                case TokenType.Operator:
                    // Operators that bind at least as tightly are finished first, so equal ranks
                    // group from the left. In "!a == b" the "!" moves out before "==", which gives
                    // (!a) == b. An open parenthesis stops the loop, because Binds accepts only
                    // operators.
                    while (open.TryPeek(out var top) && Binds(top, token))
                        postfix.Add(open.Pop());
                    open.Push(token);
                    break;
                case TokenType.LeftParen:
                    open.Push(token);
                    break;
                case TokenType.RightParen:
                    // Without a matching left parenthesis the stack runs empty and Peek throws,
                    // which makes the condition false.
                    while (open.Peek().Type != TokenType.LeftParen)
                        postfix.Add(open.Pop());
                    open.Pop();
                    break;
                default:
                    postfix.Add(token);
                    break;
            }
        }
        // A stack lists its top first, the same order as popping. An unclosed parenthesis ends up
        // here too, and Evaluate fails on it.
        postfix.AddRange(open);
        return postfix;
    }

    /// <summary>"!" stands before its operand, so nothing before it is complete yet.</summary>
    static bool Binds(Token earlier, Token later) =>
        later.Text != "!"
        && earlier.Type == TokenType.Operator
        && Rank(earlier.Text) >= Rank(later.Text);

    static int Rank(string text) =>
        precedence.TryGetValue(text, out int rank)
            ? rank
            : throw new FormatException($"There is no operator {text}.");

    /// <summary>
    /// Each operand is pushed, and each operator replaces its operands with its result. Names are
    /// resolved even where the outcome is already settled: "true || x" is false as a whole when x
    /// is unknown.
    /// </summary>
    static object Evaluate(List<Token> postfix, IReadOnlyDictionary<string, object> context)
    {
        var values = new Stack<object>();
        foreach (var token in postfix)
        {
            if (token.Type == TokenType.Value)
                values.Push(token.Value!);
            else if (token.Type == TokenType.Identifier)
                values.Push(
                    context.TryGetValue(token.Text, out var known)
                        ? known
                        : throw new FormatException($"{token.Text} is unknown.")
                );
            else if (token.Text == "!")
                values.Push(!ToBool(values.Pop()));
            else
            {
                // The right operand was pushed last and comes off first; swapping the two would
                // turn "<" round.
                var right = values.Pop();
                values.Push(Combine(token.Text, values.Pop(), right));
            }
        }
        // An empty expression leaves no value and "1 2" leaves two; both are refused.
        return values.Count == 1
            ? values.Pop()
            : throw new FormatException("A value is left over.");
    }

    /// <summary>
    /// The single | and &amp; convert both sides, so an operand that can't be read as a bool fails
    /// the condition whatever the other side says.
    /// </summary>
    static bool Combine(string sign, object left, object right) =>
        sign switch
        {
            "||" => ToBool(left) | ToBool(right),
            "&&" => ToBool(left) & ToBool(right),
            "==" => AreEqual(left, right),
            "!=" => !AreEqual(left, right),
            "<" => ToNumber(left) < ToNumber(right),
            ">" => ToNumber(left) > ToNumber(right),
            "<=" => ToNumber(left) <= ToNumber(right),
            ">=" => ToNumber(left) >= ToNumber(right),
            _ => throw new FormatException($"There is no operator {sign}."),
        };

    /// <summary>
    /// The types choose the comparison: two texts are compared exactly, a bool on either side makes
    /// both bools, and everything else is compared as numbers. So 3 == true holds, and so does "10"
    /// == 10. "abc" != 1 is false, because "abc" can't be read as a number and the whole condition
    /// fails.
    /// </summary>
    static bool AreEqual(object left, object right)
    {
        if (left is string a && right is string b)
            return a == b;
        if (left is bool || right is bool)
            return ToBool(left) == ToBool(right);
        return ToNumber(left) == ToNumber(right);
    }

    /// <summary>
    /// Text has to spell true or false, in any case; "1" as text throws, whereas the number 1 is
    /// true.
    /// </summary>
    static bool ToBool(object value) =>
        value switch
        {
            bool yes => yes,
            string text => bool.Parse(text),
            _ => ToNumber(value) != 0,
        };

    /// <summary>
    /// A bool counts as 1 or 0 here, so "true &gt; 0" holds. The invariant culture reads "2.5"
    /// alike on every device.
    /// </summary>
    static double ToNumber(object value) =>
        Convert.ToDouble(value, System.Globalization.CultureInfo.InvariantCulture);
}
