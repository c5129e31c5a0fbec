using Ashbrand.Content.Models;
using Ashbrand.Content.Run;
using Ashbrand.Content.Shaping;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Shooter;

namespace Ashbrand.Content.GunRun;

/// <summary>A road that rises to both sides: the player slides up there, and all that stands on it leans.</summary>
static class HalfPipe
{
    /// <summary>How steep it is: at its kerbs it lies .9 metres higher than in the middle.</summary>
    public const float Bend = 1.8f;
    const int Columns = 20;

    static readonly CartesianGetter form = Lane(Bend);

    /// <summary>A bend of 0 is flat.</summary>
    public static CartesianGetter Lane(float bend) =>
        new()
        {
            // A slow finger must not feel the steps.
            resolution = 1000,
            divisionFactor = 20,
            multiplierFactor = bend,
            betweenOffset = .001f,
        };

    public static float HeightAt(float x) => form.GetXYPos(0, 0, x).Y;

    /// <summary>Degrees that things lean towards the middle.</summary>
    public static float LeanAt(float x)
    {
        const float Step = .01f;
        return MathF.Atan2(HeightAt(x + Step) - HeightAt(x - Step), 2 * Step) * 180 / MathF.PI;
    }

    // ---- the road ----

    /// <summary>As long as any piece of the road.</summary>
    public static MeshBuilder Model()
    {
        const float SlabLength = GunRoadModel.Length / 2;
        var slabs = new MeshBuilder();
        var coloured = new MeshBuilder();
        var pale = new MeshBuilder();
        for (int i = 0; i < 2; i++)
        {
            float middle = -SlabLength * (i + .5f);
            slabs.Paint(i == 0 ? 0xFFFFFF : 0xEBEBEB, gloss: .2f).At(0, 0, middle);
            slabs.Extrude(Across(RoadModel.HalfWidth, 0, .5f), SlabLength - .012f, .02f);
            for (int side = -1; side <= 1; side += 2)
                RoadLooks.AddKerb(i == 0 ? coloured : pale, side, middle);
        }
        coloured.Warp(Raise);
        pale.Warp(Raise);
        coloured.Paint(0xC8C8DC, gloss: .3f).At(0, 0, -GunRoadModel.Length / 2);
        coloured.Extrude(Across(RoadModel.HalfWidth - .15f, .445f, .35f), GunRoadModel.Length, 0);
        return slabs.At().Append(coloured.InSlot(1)).Append(pale.InSlot(2));
    }

    static Vector3 Raise(Vector3 point) => point with { Y = point.Y + HeightAt(point.X) };

    /// <summary>A layer of it, so far below the surface and so thick.</summary>
    static List<Vector2> Across(float half, float below, float thickness)
    {
        var outline = new List<Vector2>();
        for (int i = 0; i <= Columns; i++)
            Add(i, below + thickness);
        for (int i = Columns; i >= 0; i--)
            Add(i, below);
        return outline;

        void Add(int column, float depth)
        {
            float x = Mix.Of(-half, half, column / (float)Columns);
            outline.Add(new(x, HeightAt(x) - depth));
        }
    }
}

/// <summary>
/// Gives the player the lane that comes next: a half-pipe behind a ramp, a flat one behind an edge. It only
/// takes its form while he is in the air, or he would jerk.
/// </summary>
public sealed class BendsLane : Component
{
    const float Seconds = .5f;

    CartesianGetter? lane;
    float from;
    float to;
    float time;

    protected override void OnCreated()
    {
        var ramp = Get<RampInteractable>();
        (from, to) = ramp != null ? (0f, HalfPipe.Bend) : (HalfPipe.Bend, 0);
        lane = HalfPipe.Lane(from);
        ramp?.targetCartesianGetter = lane;
        Get<DropInteractable>()?.cartesianGetter = lane;
    }

    protected override void OnFrame()
    {
        var steered = PlayerManager.Instance?.swerveInputController;
        if (lane == null || steered is not [{ } first, ..] || first.Cartesian != lane)
            return;
        time += Clock.Delta;
        lane.multiplierFactor = Mix.Of(from, to, MathF.Min(time / Seconds, 1));
        foreach (var steering in steered)
            steering.SetCartesianAfterChange();
        if (time >= Seconds)
            On = false;
    }
}
