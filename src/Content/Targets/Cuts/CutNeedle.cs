/*
 * Build hangs a hidden light panel and this component under a root, and each Show starts the
 * streak afresh by resetting its age and laying the panel along the stroke. OnFrame then ages and
 * redraws it until growing and fading are over, eight sixtieths of a second in all, and hides the
 * entity until the next Show.
 */
namespace Ashbrand.Content.Targets.Cuts;

/// <summary>
/// The bright line that runs through a thing with the blade: it grows in two frames and thins out.
/// </summary>
public sealed class CutNeedle : Component
{
    const float Frame = 1 / 60f;
    const float GrowSeconds = 2 * Frame;
    const float FadeSeconds = 6 * Frame;
    const float Reach = 1.75f;
    const float Width = .32f;

    /// <summary>Metres that the needle lies before the thing, or it would hide in it.</summary>
    const float Ahead = .85f;

    public LightPanel Panel = null!;

    Vector3 start;
    Vector3 way;
    float size;
    float age;

    public static CutNeedle Build(Entity root)
    {
        var entity = Entity.New("Needle", root);
        entity.Shown = false;
        var light = entity.Add<LightPanel>(it =>
        {
            it.Kind = LightKind.Needle;
            it.Light = .5f;
        });
        return entity.Add<CutNeedle>(it => it.Panel = light);
    }

    public void Show(Vector3 centre, Vector3 along, float size, Colour colour)
    {
        this.size = size;
        age = 0;
        way = along * (2 * Reach * size);
        var ahead = World.Camera is { } camera
            ? Mix.Direction(camera.Entity.Position - centre) * Ahead * size
            : Vector3.Zero;
        // Half of way is taken back so that the full streak is centred on the target. With size 1
        // and a direction of length 1 it is 3.5 long.
        start = centre + ahead - way / 2;
        Panel.First = Panel.Second = Panel.Rim = colour;
        var side = Mix.Direction(Vector3.Cross(along, Vector3.UnitZ));
        Entity.Rotation = Entity.RotationTowards(Vector3.Cross(side, along), along);
        Entity.Shown = true;
        Draw();
    }

    protected override void OnFrame()
    {
        age += Clock.Delta;
        if (age > GrowSeconds + FadeSeconds)
            Entity.Shown = false;
        else
            Draw();
    }

    void Draw()
    {
        // A frame is added so that the first draw, at age 0, already has length: 1/60 of 2/60 is
        // .5, which the cubic ease lifts to .875.
        float grown = Ease.OutCubic.At(Math.Clamp((age + Frame) / GrowSeconds, 0, 1));
        float left = 1 - Ease.InOutQuad.At(Math.Clamp((age - GrowSeconds) / FadeSeconds, 0, 1));
        // This is the middle of the grown stretch, so the tail stays at start while the tip runs
        // on.
        Entity.Position = start + way * (grown / 2);
        Panel.Size = new Vector2(Width * size * left + .02f, way.Length() * grown);
        Panel.First = Panel.First with { A = left };
        Panel.Second = Panel.Second with { A = left };
    }
}
