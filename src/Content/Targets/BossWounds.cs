/*
 * Turns the boss's falling health into floating numbers. The start of the battle stores his health
 * in left, and each hit event compares that with his health now and shows the difference. Boss
 * must be set before the first event, and Register must have run before the first number.
 */
using Ashbrand.Game.Shell;
using Ashbrand.Game.Targets;

namespace Ashbrand.Content.Targets;

/// <summary>Says what each blow took from the giant.</summary>
public sealed class BossWounds : Component
{
    const string NumberPath = "Numbers/Boss";

    /// <summary>Blows fall to the left and to the right in turn, so that the numbers don't cover each other.</summary>
    static readonly Vector3 chest = new(.9f, 4, -2);

    public BossTarget Boss = null!;

    readonly BusListener bus = new();
    int left;
    int side = 1;

    public static void Register() =>
        Catalog.Template(
            NumberPath,
            () =>
            {
                var number = Entity.New("Wound");
                number.Add<WorldText>(text =>
                {
                    text.Height = .6f;
                    text.EdgeWidth = .1f;
                    text.Colour = Colour.White;
                    text.LowerColour = Colour.Of(0xFFC23D);
                    text.Edge = Colour.Of(0xB3204A);
                    text.FacesCamera = text.OnTop = true;
                });
                number.Add<FloatingNumber>(it =>
                {
                    it.Prefix = "-";
                    it.Rise = 1.6f;
                });
                return number;
            }
        );

    protected override void OnCreated()
    {
        bus.Hear<OnBossBattleStartedREvent>(_ => left = Boss.GetCurrentHealth());
        bus.Hear<OnBossHitREvent>(_ => Show());
    }

    protected override void OnSwitchedOff() => bus.Leave();

    void Show()
    {
        // Counts on the health being lowered before the event comes: from 100 to 70 shows 30 and
        // leaves 70.
        int lost = left - Boss.GetCurrentHealth();
        // Done before the return, so that left follows the health upwards too and the next blow is
        // measured from there.
        left -= lost;
        if (lost <= 0)
            return;
        // Turns before it is used, so the first number appears at x -.9 from the boss and the
        // second at .9. Hits that took nothing don't use up a turn.
        side = -side;
        var place = Entity.Position + chest with { X = chest.X * side };
        Catalog.Load<FloatingNumber>(NumberPath)!.Show(lost, place);
    }
}
