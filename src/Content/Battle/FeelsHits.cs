using Ashbrand.Content.Models;
using Ashbrand.Content.Shaping;
using Ashbrand.Game.Battle;
using Ashbrand.Game.Presentation;

namespace Ashbrand.Content.Battle;

/// <summary>
/// Shows what a hit does to a fighter: a flash, the number, and behind it a star that is the larger the
/// more it hurt. A winner cheers.
/// </summary>
public sealed class FeelsHits : Component
{
    const string StarPath = "Models/Battle/Impact star";
    const string GivenPath = "Numbers/Given damage";
    const string TakenPath = "Numbers/Taken damage";

    const float FlashSeconds = .12f;
    const float GrowSeconds = .12f;
    const float StarSeconds = .25f;

    /// <summary>Share of the health from which on a hit is hard.</summary>
    const float Hard = .08f;
    const float LightStar = .52f;
    const float HardStar = .95f;

    /// <summary>Where blades meet him: before his body, as the viewer sees it too.</summary>
    static readonly Vector3 middle = new(0, 1.2f, .5f);
    const float Nearer = .5f;

    public BattleCharacter? Fighter;

    Entity? star;
    float starAge = float.MaxValue;
    float starSize;
    float flash;
    float known = -1;

    /// <summary>In this frame.</summary>
    int lost;
    bool isCheering;

    public static void Register()
    {
        MadeOnce.Add(StarPath, () => ImpactStar.Make().ToMesh("impact star"));
        Catalog.Template(GivenPath, () => Number(.44f, 0xFFFBD0, 0xFFB02E, 0x8A1E2E));
        Catalog.Template(TakenPath, () => Number(.32f, 0xFFFFFF, 0xFFB0BE, 0xB0153E));
    }

    /// <summary>The player's own losses are smaller: the eye belongs to the foe.</summary>
    public static FloatingNumber NumberOf(bool isHero) =>
        Catalog.Load<Entity>(isHero ? TakenPath : GivenPath)!.Get<FloatingNumber>()!;

    static Entity Number(float height, int colour, int lower, int edge)
    {
        var number = Entity.New("Damage");
        number.Add<WorldText>(text =>
        {
            text.Height = height;
            text.Colour = Colour.Of(colour);
            text.LowerColour = Colour.Of(lower);
            text.Edge = Colour.Of(edge);
            text.EdgeWidth = .12f;
            text.FacesCamera = text.OnTop = true;
        });
        number.Add<FloatingNumber>(it =>
        {
            it.Prefix = "";
            it.Seconds = .55f;
            it.Rise = .55f;
        });
        return number;
    }

    protected override void OnFirstFrame()
    {
        star = Entity.Show("Star", Catalog.Load<Mesh>(StarPath)!).Entity;
        star.Get<Renderer>()!.CastsShadow = false;
        star.Shown = false;
        Fighter?.OnNewHealth.Add(Feel);
        Fighter?.OnBreakArmor.Add(() => PlayFx.Play("SFX_ArmourFall", false));
    }

    void Feel(float health)
    {
        float loss = (known < 0 ? Fighter!.MaxHealth : known) - health;
        known = health;
        if (loss <= 0)
            return;
        lost += (int)loss;
        flash = 1;
        float weight = Math.Clamp(lost / (Hard * Fighter!.MaxHealth), 0, 1);
        starSize = Mix.Of(LightStar, HardStar, weight * weight);
        starAge = 0;
    }

    protected override void OnLateFrame()
    {
        if (Fighter == null || star == null)
            return;
        ShowLoss();
        ShowFlash();
        ShowStar(star);
        Cheer();
    }

    /// <summary>
    /// A burning sword hurts twice with each cut: that is one number. The next pops up beside it.
    /// </summary>
    void ShowLoss()
    {
        if (lost <= 0)
            return;
        if (Fighter!.damageNumberSpawnPos is { } spot)
            spot.LocalPosition = spot.LocalPosition with { Z = -spot.LocalPosition.Z };
        Fighter.GiveTakeDamageNumber(lost);
        lost = 0;
    }

    void ShowFlash()
    {
        if (flash <= 0)
            return;
        flash = MathF.Max(0, flash - Clock.Delta / FlashSeconds);
        foreach (var part in Fighter!.battleModel?.bodyParts ?? [])
            part.mRenderer?.Flash = flash * .5f;
    }

    /// <summary>The star stands between the two and faces the viewer.</summary>
    void ShowStar(Entity star)
    {
        star.Shown = starAge < StarSeconds;
        if (!star.Shown)
            return;
        starAge += Clock.Delta;
        star.Position = Entity.PointOutside(middle) - new Vector3(0, 0, Nearer);
        star.Rotation = Entity.RotationOf(0, 0, 40 * starAge / StarSeconds);
        float grown = .5f + .5f * Math.Clamp(starAge / GrowSeconds, 0, 1);
        float left = Math.Clamp((StarSeconds - starAge) / (StarSeconds - GrowSeconds), 0, 1);
        star.LocalScale = new Vector3(starSize * grown * MathF.Sqrt(left));
    }

    /// <summary>The blow that decided the fight is seen to its end.</summary>
    void Cheer()
    {
        bool hasWon =
            Fighter is { HasWon: true, IsDead: false, UsingSkill: false, CurrentAttackTimer: <= 0 };
        if (hasWon == isCheering)
            return;
        isCheering = hasWon;
        if (hasWon)
            Fighter!.animationHandler?.PlayAnimation(FighterMotions.Win, .2f);
    }
}
