using Ashbrand.Content.Gates;
using Ashbrand.Content.Models;
using Ashbrand.Content.Targets;
using Ashbrand.Game.Shooter;

namespace Ashbrand.Content.GunRun;

/// <summary>What bullets can't move, and what they must break.</summary>
static class RoadObstacles
{
    public const string Post = "GunRun/Post";

    public static void Register()
    {
        Catalog.Template(Post, BuildPost);
    }

    /// <summary>It stands for good: steer around it.</summary>
    static Entity BuildPost()
    {
        var root = Entity.New("Post");
        root.Layer = TargetLayers.Targets;
        var mesh = PropWorkshop.Whole("post");
        root.Show("Model", mesh).GroundShade = .6f;
        root.AddSensor(new Vector3(.9f, 2.4f, .7f));
        root.Add<DefaultObstacle>(it =>
        {
            it.playerDetector = root.Add<PlayerDetector>();
            it.bulletDetector = root.Add<BulletDetector>();
        });
        return root;
    }
}
