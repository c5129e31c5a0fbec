using Ashbrand.Game.Battle;

namespace Ashbrand.Content.Battle;

/// <summary>
/// What a swing reaches. The motions say when the blade lands; for that moment a box lies before the
/// fighter, as long as arm and blade together. The blade that is seen only follows: a fight must not be
/// decided by the angle of a wrist.
/// </summary>
public sealed class SwordReach : Component
{
    const float Arm = 1.45f;
    const float OfBlade = .85f;

    /// <summary>A skill leaps to the foe.</summary>
    const float Leap = 9;

    /// <summary>Half the width of a foe.</summary>
    public const float BodyRadius = .35f;
    const float Height = 1;
    const float Thickness = .3f;
    const float TrailSeconds = .09f;

    /// <summary>So long the trail is still seen after the blade has landed.</summary>
    const float TrailAfter = .07f;

    /// <summary>One for the contacts to be told, one to take it away.</summary>
    const int Steps = 2;

    public BattleSword? Sword;
    public Collider? Edge;

    readonly Box box = new();
    int stepsLeft;
    Trail? trail;
    float trailEnds = float.MaxValue;

    /// <summary>
    /// The trail of the run would hide both fighters: here only the way to the foe leaves one.
    /// </summary>
    protected override void OnFirstFrame()
    {
        trail = Sword?.powerPartBase?.Below<Trail>(hidden: true);
        trail?.Seconds = TrailSeconds;
        trail?.On = false;
    }

    protected override void OnFrame()
    {
        if (Clock.Now >= trailEnds)
            trail?.On = false;
    }

    /// <summary>The blade begins its way to the foe.</summary>
    public void Swing()
    {
        trailEnds = float.MaxValue;
        trail?.On = true;
    }

    public void Land() => Land(Arm + OfBlade * (Sword?.LengthValue ?? 1));

    public void LandAnywhere() => Land(Leap);

    void Land(float reach)
    {
        if (Edge == null)
            return;
        float length = reach - BodyRadius;
        box.Size = new Vector3(Thickness, Thickness, length);
        Edge.Shape = box;
        Edge.Centre = new Vector3(0, Height, length / 2);
        Edge.On = true;
        stepsLeft = Steps;
        trailEnds = Clock.Now + TrailAfter;
    }

    protected override void OnStep()
    {
        if (stepsLeft > 0 && --stepsLeft == 0)
            Edge?.On = false;
    }
}
