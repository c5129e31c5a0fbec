using Ashbrand.Game.Presentation;
using Ashbrand.Game.Runner;

namespace Ashbrand.Game.Targets;

// What the classes of this room can do and nobody asks of them.

public abstract partial class SliceTargetComponentBase
{
    /// <summary>Who listens to the old one goes on doing so.</summary>
    public void SetSliceTarget(SliceTargetDefault? target) => sliceTarget = target;
}

public sealed partial class BossTarget
{
    public void OnBossBattleStarted() => StartAttack();
}

public sealed partial class DemolishRoot
{
    public void OnHit() => OnHit(1);
}

public sealed partial class StanceChanger
{
    public void ChangeTargetStance(SwingTypes targetSwing) => targetSwingType = targetSwing;
}

public sealed partial class ThrowerBossAnimationController
{
    public void CloseAnimator() => mAnimator?.On = false;

    public void OpenAnimator() => mAnimator?.On = true;
}

public sealed partial class ThrowerBossBulletCreator
{
    public bool CheckEnableStatic() => enableStaticPoint;
}

public sealed partial class TntBombContainer
{
    public void ScaleTnt() => tntParent?.LocalScale = new Vector3(tntSize);
}
