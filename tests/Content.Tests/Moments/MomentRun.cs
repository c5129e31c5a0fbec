using Ashbrand.Game.Flow;
using Ashbrand.Game.Runner;
using Ashbrand.Game.Shell;

namespace Ashbrand.Content.Tests.Moments;

/// <summary>The first road, with a big moment right before a player who stays in the middle.</summary>
sealed class MomentRun
{
    /// <summary>Where the moment begins, ahead of the player.</summary>
    const float Ahead = 2;

    readonly float start;

    /// <summary>The moment may stand beside its place, as if the player had steered.</summary>
    public MomentRun(string moment, float aside)
        : this(aside, $"Moments/{moment}") { }

    public MomentRun(float aside, string path)
    {
        Loop.Reset();
        GameContent.Register();
        Engine.Scenes.Load(GameModeHelper.SwordSceneName);
        Play(3);
        Pointer.Feed(0, Engine.Interface.Size * new Vector2(.5f, .4f), true);
        Play(.2f);
        start = Hero.Entity.Position.Z + Ahead;
        Moment = Catalog.Load<Entity>(path)!.Copy(null, new Vector3(aside, 0, start));
    }

    public Entity Moment { get; }

    public Player Hero => Singleton.Get<Player>()!;

    /// <summary>So many metres into the moment.</summary>
    public void RunTo(float way)
    {
        for (int frame = 0; frame < 1200 && Hero.Entity.Position.Z < start + way; frame++)
            Play(FrameSeconds);
        Assert.True(Hero.Entity.Position.Z >= start + way);
    }
}
