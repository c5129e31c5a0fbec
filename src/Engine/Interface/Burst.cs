/*
 * Moves a shower of pictures by age alone: `Play` adds pieces, `OnFrame` ages them and drops those
 * that have landed, and `Draw` works out place and size afresh from each age. A piece jumps, waits
 * at the end of its jump, then flies to the goal. Switching off clears the pieces, so a play cut
 * short never raises `Arrived`.
 */
namespace Ashbrand.Engine;

/// <summary>Small pictures that jump out of a point of the screen and fly to an area.</summary>
public sealed class Burst : Component
{
    const float JumpTime = .28f;
    const float FlyTime = .45f;
    const float LongestWait = .35f;

    public Area? Goal;
    public ModelImage? Image;

    /// <summary>Of one picture, in interface units.</summary>
    public float Size = 90;

    /// <summary>How far they jump before they fly.</summary>
    public float Spread = 170;

    /// <summary>Once a play, at the first arrival.</summary>
    public Listeners Arrived = new();

    readonly List<Piece> pieces = [];

    record struct Piece(Vector2 From, Vector2 Jump, float Age, float Wait, bool IsFirst);

    public void Play(Vector2 from, int count)
    {
        // At least one piece starts even for a count of 0, because the first one has to arrive for
        // `Arrived` to be raised.
        for (int i = 0; i < Math.Max(count, 1); i++)
        {
            var (sine, cosine) = MathF.SinCos(Dice.Float(0, MathF.Tau));
            var jump = new Vector2(sine, cosine) * Spread * Dice.Float(.3f, 1);
            // The first piece does not wait, so it lands before the others of its play, after .28
            // + .45 = .73 seconds; the last may take 1.08.
            float wait = i == 0 ? 0 : Dice.Float(.02f, LongestWait);
            pieces.Add(new Piece(from, jump, 0, wait, i == 0));
        }
    }

    protected internal override void OnSwitchedOn() => Interface.Flying.Add(this);

    protected internal override void OnSwitchedOff()
    {
        Interface.Flying.Remove(this);
        pieces.Clear();
    }

    protected internal override void OnFrame()
    {
        int arrivals = 0;
        // Runs backwards so that `RemoveAt` shifts only pieces already seen.
        for (int i = pieces.Count - 1; i >= 0; i--)
        {
            var piece = pieces[i];
            // Panels that give rewards may stand over a stopped game.
            piece.Age += Clock.RealDelta;
            pieces[i] = piece;
            if (piece.Age < JumpTime + piece.Wait + FlyTime)
                continue;
            pieces.RemoveAt(i);
            if (piece.IsFirst)
                arrivals++;
        }
        // Listeners run after the loop, since one may call `Play` or switch this off and so change
        // `pieces`.
        for (; arrivals > 0; arrivals--)
            Arrived.Raise();
    }

    internal void Draw(Canvas canvas)
    {
        if (Image == null || pieces.Count == 0)
            return;
        // Without a living goal the pieces fly back to where the oldest one left started.
        var goal = Goal.IsAlive() ? Goal.Rect.Centre : pieces[0].From;
        foreach (var piece in pieces)
            canvas.Image(Image, PlaceOf(piece, goal), Size * SizeOf(piece));
    }

    static Vector2 PlaceOf(Piece piece, Vector2 goal)
    {
        float away = Math.Clamp(piece.Age / JumpTime, 0, 1);
        // Fast at first, then slowing: half of the jump time covers .5 * 1.5 = .75 of the way.
        var place = piece.From + piece.Jump * (away * (2 - away));
        float fly = FlyShare(piece);
        return Mix.Of(place, goal, fly * fly);
    }

    static float SizeOf(Piece piece) =>
        Mix.Of(.4f, 1, piece.Age / JumpTime) * Mix.Of(1, .7f, FlyShare(piece));

    static float FlyShare(Piece piece) =>
        Math.Clamp((piece.Age - JumpTime - piece.Wait) / FlyTime, 0, 1);
}
