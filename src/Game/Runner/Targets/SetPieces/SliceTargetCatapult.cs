using Ashbrand.Game.Presentation;
using Ashbrand.Game.Runner;

namespace Ashbrand.Game.Targets;

/// <summary>Throws its bomb down the road at the first blow.</summary>
public sealed class SliceTargetCatapult : Component
{
    const string Throw = "Throw";

    public BombContainer bombContainer = new();

    /// <summary>Has the state "Throw", which calls its `CatapultAnimatorAdapter`.</summary>
    public Animator? animator;
    public SfxData? hitSfx;

    /// <summary>It wears one of them.</summary>
    public List<Material> materialList = [];
    public List<RendererContainer> rendererContainerList = [];

    bool isLaunched;

    protected override void OnCreated()
    {
        if (materialList.Count > 0)
        {
            var look = materialList[Dice.Int(0, materialList.Count)];
            foreach (var slot in rendererContainerList)
                slot.SetMaterial(look);
        }
        bombContainer.Init();
    }

    protected override void OnSensorBegan(in Contact contact)
    {
        if (isLaunched || !contact.IsCutter(out var cutter) || !cutter.isPlayer)
            return;
        isLaunched = true;
        animator?.Play(Throw);
        hitSfx?.PlaySfx();
    }

    /// <summary>The bomb and how it flies.</summary>
    public sealed class BombContainer
    {
        /// <summary>Seconds until it is at its target height.</summary>
        public float airTime;
        public float forwardSpeed;
        public float targetHeight;

        /// <summary>From the throw on.</summary>
        public float destroyAfterSeconds;
        public float blastRadius;
        public float damage;
        public float expandDuration;
        public SliceTargetCatapultBomb? bomb;

        public void Init() =>
            bomb?.Init(
                airTime,
                forwardSpeed,
                targetHeight,
                blastRadius,
                damage,
                expandDuration,
                destroyAfterSeconds
            );
    }
}

/// <summary>Hears from the throwing motion when the spoon lets go.</summary>
public sealed class CatapultAnimatorAdapter : Component
{
    public SliceTargetCatapultBomb? bomb;

    public void Throw() => bomb?.Throw();
}
