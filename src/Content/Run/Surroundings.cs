using Ashbrand.Content.Models;
using Ashbrand.Game.Flow;
using Ashbrand.Game.Runner;
using Ashbrand.Game.Shell;

namespace Ashbrand.Content.Run;

/// <summary>
/// Islands and clouds beside the road. They pass more slowly than it does, so they seem far away, and
/// come again out of the haze. What they are goes with the sky, as the slabs of the road do.
/// </summary>
public sealed class Surroundings : Component
{
    /// <summary>The share of the run's way that they stay behind.</summary>
    const float Parallax = .16f;

    /// <summary>Things this far behind the view begin anew at the other end.</summary>
    const float Passed = -14;
    const float Reach = 112;
    const float GrowthWay = 26;

    public Entity? Runner;
    public List<RoadBase> Road = [];
    public List<Renderer> Clouds = [];
    public List<Renderer> Islands = [];

    readonly BusListener bus = new();
    readonly List<Thing> things = [];
    readonly Material cloudLook = new();
    Sky? sky;
    float lastZ;

    readonly record struct Thing(Entity Entity, float Size);

    /// <summary>With `onlyHigh` there are no clouds below the ground, which hides them.</summary>
    public static void Build(Entity runner, List<RoadBase> road, bool onlyHigh = false)
    {
        var root = Entity.New("Surroundings");
        root.Add<Surroundings>(around =>
        {
            around.Runner = runner;
            around.Road = road;
            foreach (var far in Scenery.Clouds.Where(far => !onlyHigh || far.Position.Y > 0))
                around.Clouds.Add(Add(root, far, RunThemes.Cloud(far.Model)));
            foreach (var far in Scenery.Islands)
                around.Islands.Add(Add(root, far, null));
        });
    }

    static Renderer Add(Entity root, FarThing far, Mesh? mesh)
    {
        var thing = Entity.New($"{far.Model}", root);
        thing.LocalPosition = far.Position;
        thing.LocalScale = new Vector3(far.Scale);
        thing.LocalAngles = new Vector3(0, far.Turn, 0);
        return thing.Add<Renderer>(renderer =>
        {
            renderer.Mesh = mesh;
            renderer.CastsShadow = false;
        });
    }

    protected override void OnCreated()
    {
        foreach (var thing in Entity.Children)
            things.Add(new Thing(thing, thing.LocalScale.X));
        foreach (var cloud in Clouds)
            cloud.Shared = [cloudLook];
        foreach (var piece in Road)
            piece.sideRenderer!.Shared[0] = RoadLooks.Slabs;
        // Only the first one of a scene: behind a door the sky stays.
        bus.Hear<OnSectorSpawnedREvent>(message => MeetBoss(message.Sector));
        Dress(World.Sky);
    }

    protected override void OnSwitchedOff() => bus.Leave();

    void MeetBoss(SectorBase sector)
    {
        bus.Leave();
        if (sector.sectorType == SectorTypes.Boss)
            World.Sky = RunThemes.Boss;
    }

    protected override void OnLateFrame()
    {
        if (World.Sky != sky)
            Dress(World.Sky);
        if (!Runner.IsAlive())
            return;
        var place = Runner.Position;
        float way = place.Z - lastZ;
        lastZ = place.Z;
        Entity.Position = place with { X = 0 };
        if (way != 0)
            Pass(way * Parallax);
    }

    void Pass(float way)
    {
        foreach (var (thing, size) in things)
        {
            float z = thing.LocalPosition.Z - way;
            // A portal leads anywhere, also back.
            if (z < Passed)
                z = Reach - (Passed - z) % (Reach - Passed);
            thing.SetLocalZ(Math.Min(z, Reach));
            thing.LocalScale = new Vector3(size * Math.Clamp((Reach - z) / GrowthWay, .001f, 1));
        }
    }

    void Dress(Sky? newSky)
    {
        sky = newSky;
        if (RunThemes.Of(newSky) is not { } theme)
            return;
        cloudLook.Colour = Colour.Of(theme.Cloud);
        RoadLooks.Slabs.Colour = Colour.Of(theme.RoadLight);
        foreach (var side in RoadLooks.Levels)
            side.Glow = theme.KerbGlow;
        for (int i = 0; i < Islands.Count; i++)
            Islands[i].Mesh = RunThemes.Island(theme.Scenery, Scenery.Islands[i].Model);
    }
}
