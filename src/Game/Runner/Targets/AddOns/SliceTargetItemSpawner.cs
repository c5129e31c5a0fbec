using Ashbrand.Game.Flow;
using Ashbrand.Game.Runner;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Targets;

/// <summary>
/// Throws out one thing after another when its target falls. On the target itself it goes with it,
/// and then everything lands at once; below the model it takes its time.
/// </summary>
public sealed class SliceTargetItemSpawner : SliceTargetHealthChecker
{
    const float JumpHeight = 2;
    const int Hops = 2;
    const float ItemSeconds = 15;

    public List<Entity> spawnableObjectTemplates = [];
    public Entity? spawnStartRoot;

    /// <summary>The middle of where they land by chance.</summary>
    public Entity? spawnEndRoot;
    public float spawnDurationPerObject = .2f;
    public bool useRandomSpawn;
    public float randomSpawnRadius = 1;

    /// <summary>Where they land in turn otherwise.</summary>
    public List<Entity> possibleSpawnPositionsList = [];

    /// <summary>It pushes the player back.</summary>
    public bool stunOnSpawn;
    public float stunValue = -50;
    public float stunDuration = .4f;

    readonly List<Entity> spawned = [];
    Sequence? release;
    int nextSpot;

    protected override void OnSwitchedOff()
    {
        base.OnSwitchedOff();
        release.Finish();
    }

    protected override void OnTargetKilled()
    {
        if (stunOnSpawn)
            Singleton.Get<Player>()?.StunPlayer(stunValue, stunDuration);
        release.Stop();
        release = Sequence.New();
        spawned.Clear();
        foreach (var template in spawnableObjectTemplates)
            Append(release, template);
        release.WhenDone(RemoveLater);
    }

    void Append(Sequence sequence, Entity template)
    {
        var start = (spawnStartRoot ?? Entity).Position;
        var item = template.Copy(Singleton.Get<Level>()?.Entity, start);
        item.LocalScale = Vector3.Zero;
        spawned.Add(item);
        sequence
            .Then(Tween.Jump(item, NextLanding(), JumpHeight, Hops, spawnDurationPerObject))
            .With(Tween.Scale(item, 1, spawnDurationPerObject).With(Ease.OutBack));
    }

    Vector3 NextLanding()
    {
        if (useRandomSpawn || possibleSpawnPositionsList.Count == 0)
            return (spawnEndRoot ?? Entity).Position
                + Dice.InBall() * new Vector3(randomSpawnRadius, 0, randomSpawnRadius);
        return possibleSpawnPositionsList[nextSpot++ % possibleSpawnPositionsList.Count].Position;
    }

    void RemoveLater()
    {
        foreach (var item in spawned)
            if (item.IsAlive())
                item.RemoveAfter(ItemSeconds);
    }
}
