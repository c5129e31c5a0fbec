namespace Ashbrand.Game.Shooter;

public sealed partial class UnitLocomotion
{
    // Shares of a third of the jump's time.
    const float Rising = 1.5f;
    const float Landing = .8f;

    const float CrashWay = 4;
    const float CrashSeconds = 1;
    const float PodiumHeight = 4;
    const float PodiumSeconds = .7f;

    /// <summary>A smaller change of speed doesn't show.</summary>
    const float SameSpeed = .01f;

    Sequence? jump;
    Tween? drop;
    Sequence? bump;

    /// <summary>Who is faster is down again sooner, at the same place.</summary>
    float AtThisSpeed(float seconds) =>
        MathF.Abs(moveSpeed - baseSpeed) > SameSpeed ? seconds * baseSpeed / moveSpeed : seconds;

    /// <summary>Only the height is its own: the unit goes on rolling, and steering.</summary>
    public Sequence Jump(Vector3 targetPosition, float rampOffset)
    {
        jump.Stop();
        jump = Sequence.New();
        float third = AtThisSpeed(jumpDuration / 3);
        if (moveTransform is { } unit)
            jump.Then(
                    Tween
                        .MoveY(unit, targetPosition.Y + rampOffset, Rising * third)
                        .With(Ease.OutQuad)
                )
                .Then(Tween.MoveY(unit, targetPosition.Y, Landing * third).With(Ease.InQuad));
        return jump;
    }

    public Tween Drop(Vector3 targetPosition)
    {
        drop.Stop();
        float seconds = AtThisSpeed(dropDuration);
        return drop = moveTransform is { } unit
            ? Tween.MoveY(unit, targetPosition.Y, seconds).With(Ease.InQuart)
            : Sequence.New();
    }

    public Tween Bump()
    {
        bump.Finish();
        bump = Sequence.New();
        if (moveTransform is not { } unit || bumpSettings is not { } size)
            return bump;
        float ground = unit.Position.Y;
        return bump.Then(
                Tween
                    .MoveY(unit, ground + size.BumpHeightValue, size.BumpDuration)
                    .With(Ease.OutQuad)
            )
            .Then(Tween.MoveY(unit, ground, size.BumpRecoveryDuration).With(Ease.OutFlash));
    }

    /// <summary>Bounces off what ends the run.</summary>
    public void HitLevelEndColumn()
    {
        if (moveTransform is { } unit)
            Tween
                .JumpLocal(unit, unit.LocalPosition - Vector3.UnitZ * CrashWay, 1, 2, CrashSeconds)
                .With(Ease.OutFlash);
    }

    /// <summary>Leaps onto the podium and stays on it.</summary>
    public void LevelEndSuccessAnim(LevelEndPodium? levelEndPodium)
    {
        if (
            moveTransform is not { } unit
            || levelEndPodium?.PodiumInteractionTransform is not { } place
        )
            return;
        // Whatever lane he came on, he stands in the middle.
        if (checkTransform is { } steered)
            Tween.MoveLocalX(steered, 0, PodiumSeconds);
        Tween
            .Jump(unit, place.Position, PodiumHeight, 1, PodiumSeconds)
            .With(Ease.OutFlash)
            .WhenDone(() =>
            {
                unit.SetParent(place);
                levelEndPodium.PlayPodiumAnimation();
            });
    }
}
