/*
 * Builds the finale in one go, walls first, because the places of sign and podium follow from how
 * many walls were added. The base class then waits for the player at the start line and wins the
 * level there. After that the run ends once, at a column that he drives into or at the podium, and
 * both ways share one flag so that the second is ignored. Either end switches the walls off, stops
 * the player, keeps a new best distance and announces the end after a short look.
 */
using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Shooter;

/// <summary>
/// A row of numbered walls, each harder than the one before, and a podium behind the last. How far the
/// player came is his best distance.
/// </summary>
public sealed class LevelEndTypeDefault : LevelEndTypeBase
{
    /// <summary>Metres from the last wall to the podium.</summary>
    const float PodiumDistance = 20;
    const float RoadBeforePodium = 10;

    /// <summary>Who comes past the last wall counts as this far before it.</summary>
    const float BeforeLastWall = 5;
    const float SecondsAfterCrash = 1;
    const float SecondsOnPodium = 2.5f;

    /// <summary>Road pieces are two metres long.</summary>
    const float PieceScale = .5f;

    FinaleSettings settings;
    bool isOver;

    /// <summary>
    /// One spacing beyond the last wall: with an offset of 10, a spacing of 10 and three walls,
    /// these stand at 10, 20 and 30, and this gives 40.
    /// </summary>
    float LastWallDistance =>
        settings.StartOffset + settings.DistanceBetweenObjects * BonusWallList.Count;

    /// <summary>
    /// Taking the extra spacing off again puts the podium 20 metres behind the last wall, at 50 in
    /// the same example.
    /// </summary>
    float FinishDistance => PodiumDistance + LastWallDistance - settings.DistanceBetweenObjects;

    // ---- building ----

    public override void GenerateBonus(Vector3 startPosition)
    {
        base.GenerateBonus(startPosition);
        // Needed before the first wall, since each wall asks ColourOf for its breaking colour
        // while it is set up.
        settings = new FinaleSettings(Records.Core.LevelEndCompleteCount);
        foreach (int number in settings.WallNumbers())
            AddWall(number);
        SetHighScoreObject(Records.Core.HighDistance);
        SetBonusEndObjects();
    }

    Vector3 At(float distance) => Start + Vector3.UnitZ * distance;

    void AddWall(int number)
    {
        int order = BonusWallList.Count;
        float spacing = settings.DistanceBetweenObjects;
        if (levelEndWallBlueprint?.Copy(Entity) is not { } wall)
            return;
        var colour =
            levelEndColorList.Count == 0
                ? Colour.White
                : levelEndColorList[order % levelEndColorList.Count];
        wall.Initialize(this, At(spacing * order + settings.StartOffset), number, colour, order);
        wall.onPlayerHit.Add(FireOnWallInteraction);
        BonusWallList.Add(wall);
        AddRoad(spacing * (order + 1), ColourOf(order), spacing);
    }

    /// <summary>Begins anew after the last wall.</summary>
    public override Colour ColourOf(int wallOrder)
    {
        int count = settings.MaxWallCount;
        // Of 10 walls, order 7 gives .7 and order 11 wraps round to .1. It never reaches 1, the
        // colour kept for the podium.
        return finishGradient.At((float)(wallOrder % count) / count);
    }

    void AddRoad(float distance, Colour colour, float length) =>
        roadBlueprint?.Copy(Entity).Initialize(At(distance), colour, length * PieceScale);

    void SetHighScoreObject(float highDistance)
    {
        if (highScoreObject is not { } sign)
            return;
        // Without a record the sign stays hidden until the start line shows it. A record at or
        // past the limit leaves it unmoved.
        if (highDistance <= 0)
            sign.Entity.Shown = false;
        else if (highDistance < LastWallDistance)
            sign.SetDistance(At(highDistance));
    }

    void SetBonusEndObjects()
    {
        var colour = finishGradient.At(1);
        if (bonusEnd is { } finish)
        {
            finish.Initialize(At(FinishDistance), isDefault: false, colour);
            finish.OnLevelEndFinishEnter.Add(FireOnBonusEndInteraction);
        }
        highScoreObject?.MaxDistance = FinishDistance - settings.DistanceBetweenObjects;
        AddRoad(
            FinishDistance - RoadBeforePodium,
            colour,
            PodiumDistance + settings.DistanceBetweenObjects
        );
    }

    protected override void ActivateHighScore() => highScoreObject?.Initialize(Start);

    // ---- the two ends, and the window's ----

    protected override void OnQuit()
    {
        if (IsEntered && !isOver && PlayerManager.Instance is { } player)
            KeepHighDistance(player);
    }

    void FireOnWallInteraction(LevelEndWallBase wall, bool isPlayerSuccess)
    {
        // The player can touch several columns at once, but only the first touch ends the run.
        if (isPlayerSuccess || isOver)
            return;
        isOver = true;
        FinishWalls();
        if (PlayerManager.Instance is { } player)
        {
            player.StopAllMovement();
            player.HitLevelEndColumn();
            if (KeepHighDistance(player))
            {
                Records.Core.Save();
                wall.PlayHighScoreParticle();
            }
        }
        EndRun(SecondsAfterCrash);
    }

    void FireOnBonusEndInteraction(LevelEndFinish finish)
    {
        if (isOver || GameStateHandler.Instance is not { CurrentState: GameState.Bonus })
            return;
        isOver = true;
        FinishWalls();
        if (PlayerManager.Instance is { } player)
        {
            player.LevelEndSuccess(finish.ActivePodium);
            player.StopAllMovement();
            if (KeepHighDistance(player))
                finish.PlayHighScoreParticle();
        }
        // This saves the records, so the new distance has to be kept before it.
        PayPodium();
        EndRun(SecondsOnPodium);
    }

    /// <summary>Of the last arrival; each pays more than the one before.</summary>
    public static float PodiumPay =>
        (float)Records.Core.LevelEndCompleteCount * ShooterRemote.PodiumReward;

    static void PayPodium()
    {
        // Counted before paying, so the third arrival brings three times the reward.
        Records.Core.LevelEndCompleteCount++;
        Singleton.Get<ScoreManager>()?.IncreaseScore(PodiumPay);
        Records.Core.Save();
    }

    /// <summary>True for a new best.</summary>
    bool KeepHighDistance(PlayerManager player)
    {
        var core = Records.Core;
        float distance = MathF.Abs(player.CurrentDistance - Start.Z);
        // With a limit of 40, a distance of 41 is kept as 35.
        if (distance > LastWallDistance)
            distance = LastWallDistance - BeforeLastWall;
        if (distance <= core.HighDistance)
            return false;
        core.HighDistance = distance;
        return true;
    }
}
