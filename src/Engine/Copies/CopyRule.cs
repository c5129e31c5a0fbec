/*
 * Decides by type how an object travels into a copy. CopyWork.Map asks Of with the type of the
 * value itself; Of keeps each answer, null included, and on null the original is used in the copy
 * too. MayChange is asked with declared types, to spare the mapping where nothing can differ, and
 * it and Of call each other through Find.
 */
using System.Reflection;

namespace Ashbrand.Engine;

/// <summary>How objects of one type travel into a copy. Types without a rule are shared.</summary>
abstract class CopyRule
{
    static readonly Dictionary<Type, CopyRule?> rules = [];

    static readonly Dictionary<Type, Type> collections = new()
    {
        [typeof(List<>)] = typeof(ListRule<>),
        [typeof(HashSet<>)] = typeof(SetRule<>),
        [typeof(Queue<>)] = typeof(QueueRule<>),
        [typeof(Stack<>)] = typeof(StackRule<>),
        [typeof(Dictionary<,>)] = typeof(MapRule<,>),
    };

    public abstract object Copy(object original, CopyWork work);

    public static CopyRule? Of(Type type)
    {
        if (!rules.TryGetValue(type, out var rule))
            rules[type] = rule = Find(type);
        return rule;
    }

    static CopyRule? Find(Type type)
    {
        if (type == typeof(string))
            return null;
        if (type.IsAssignableTo(typeof(Delegate)))
            return new DelegateRule();
        // Only arrays of one dimension that start at 0 are T[]; the rest, even of one dimension,
        // goes to GridRule.
        if (type.IsSZArray)
            return Make(typeof(ArrayRule<>), type.GetElementType()!);
        if (type.IsArray)
            return new GridRule();
        if (ListenerCall(type) is { } call)
            return Make(typeof(ListenersRule<,>), type, call);
        if (
            type.IsGenericType
            && collections.TryGetValue(type.GetGenericTypeDefinition(), out var rule)
        )
            return Make(rule, type.GetGenericArguments());
        if (type.IsValueType)
            return MayChange(type) ? Make(typeof(BoxRule<>), type) : null;
        return IsOurRecord(type) ? new RecordRule(type) : null;
    }

    /// <summary>
    /// The arguments must come in the order of the rule's own: a Dictionary&lt;string, Entity&gt;
    /// gives a MapRule&lt;string, Entity&gt;.
    /// </summary>
    static CopyRule Make(Type rule, params Type[] arguments) =>
        (CopyRule)Activator.CreateInstance(rule.MakeGenericType(arguments))!;

    /// <summary>
    /// Looks only at the direct base, so a class two steps below ListenerList gives null.
    /// </summary>
    static Type? ListenerCall(Type type) =>
        type.BaseType is { IsGenericType: true } list
        && list.GetGenericTypeDefinition() == typeof(ListenerList<>)
            ? list.GetGenericArguments()[0]
            : null;

    /// <summary>
    /// Records have public fields. The variables that a lambda captured are public fields too, of a
    /// class that the compiler makes.
    /// </summary>
    static bool IsOurRecord(Type type) =>
        type.IsAssignableTo(typeof(Component))
        || type.IsAssignableTo(typeof(DataAsset))
        || MarkedMethods.StandsOnEngine(type.Assembly) && FieldsOf(type).Length > 0;

    public static FieldInfo[] FieldsOf(Type type) =>
        type.GetFields(BindingFlags.Instance | BindingFlags.Public);

    /// <summary>Whether a copy may hold something else than the same value.</summary>
    public static bool MayChange(Type type)
    {
        if (type.IsPrimitive || type.IsEnum || type.IsPointer || type == typeof(string))
            return false;
        // A struct of floats stays as it is; one with a public Entity field may change.
        if (type.IsValueType)
            return FieldsOf(type).Any(field => MayChange(field.FieldType));
        // A field of an unsealed class or an interface may hold a derived object that has a rule,
        // so only a sealed type can be judged here. Entity is named because Map swaps it for its
        // twin without asking for a rule.
        return !type.IsSealed || type == typeof(Entity) || Of(type) != null;
    }
}
