/*
 * Builds up size, health and speed with blows, then rolls along Z until health or time runs out.
 * `IncreaseSize` takes the blows; `StartMove` switches on the collider and the timer, after which
 * `OnFrame` moves the ball and `OnSensorBegan` spends one health on each target it touches. Both
 * limits lead to `DestroyBall`, where `isEnding` shuts off movement and contacts while the ball
 * shrinks. A knocked target is turned by a `BowlingLocalRotator` on its own entity, and killed
 * once that turn is done.
 */
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Runner;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Targets;

/// <summary>
/// Grows with every blow, then rolls down the road and bowls over what stands there. Recent blows make it
/// faster.
/// </summary>
public sealed partial class BowlingBall : Component
{
    /// <summary>A material slot that shows the growth.</summary>
    public sealed class RendererContainer
    {
        /// <summary>
        /// Index into the renderer's `Own`, where `IncreaseSize` sets the colour.
        /// </summary>
        public int index;
        public Renderer? mRenderer;
    }

    const float PunchSeconds = .2f;
    const float EndSeconds = .5f;
    const int MostBlows = 10;
    const float SecondsOfBlow = .5f;
    const float MostBoost = .5f;

    /// <summary>Ahead of the ball the player no longer sets it off.</summary>
    const float Passed = 1;
    static readonly Vector3 punchSize = new(.05f);

    const float SquashTilt = 22.5f;
    const float SquashDelay = .1f;

    const float PushAside = 10;
    const float PushAhead = 50;
    const float PushHeight = 1.5f;
    const float PushSeconds = 1;

    /// <summary>So many targets can it still knock over.</summary>
    public int health = 5;
    public int maxHealth = 15;
    public int increaseHealthPerHit = 1;
    public float increaseSizeValue = .25f;
    public float maxScale = 4;
    public float moveSpeed = 9;

    /// <summary>Seconds on the roll.</summary>
    public float lifeTime = 5;
    public List<RendererContainer> rendererList = [];

    /// <summary>From its first size to its last.</summary>
    public Gradient ballGradientColor = new();

    /// <summary>Off until it rolls.</summary>
    public Collider? col;

    /// <summary>Squashed targets stay here, also when the ball is gone.</summary>
    public Entity? pressureRoot;
    public SfxData? pressureSfxData;
    public SfxData? knockSfxData;
    public SfxData? pushSfxData;
    public SfxData? deathSfxData;
    public SfxData? startSfxData;
    public List<Particles> onHitParticles = [];
    public Entity scaleRoot = null!;
    public Entity rotateRoot = null!;
    public Vector3 rotateDir;

    /// <summary>Degrees a second.</summary>
    public float rotateSpeed;

    float startSize;
    /// <summary>
    /// The size reached by the blows; `scaleRoot` takes it only when its punch is over.
    /// </summary>
    float size;
    int blows;
    float blowTimer;
    bool isRolling;
    bool isEnding;
    Tween? punch;
    Tween? end;
    Tween? lastMoment;

    protected override void OnCreated() => startSize = size = Entity.LocalScale.X;

    protected override void OnSwitchedOff()
    {
        end.Finish();
        lastMoment.Stop();
    }

    public void IncreaseSize()
    {
        // From size 1 with the default values, twelve blows reach the limit of 4.
        size = MathF.Min(size + increaseSizeValue, maxScale);
        var grown = new Vector3(size);
        punch.Finish();
        // The new size is set at the end of the punch, and each punch carries the size of its own
        // blow.
        punch = Tween
            .PunchScale(scaleRoot, punchSize, PunchSeconds, 2, .2f)
            .WhenDone(() => scaleRoot.LocalScale = grown);
        // A ball that starts at its largest size would divide by zero, so it keeps the first
        // colour. From 1 to 4, size 2 gives a share of 1/3.
        float share = maxScale == startSize ? 0 : (size - startSize) / (maxScale - startSize);
        foreach (var slot in rendererList)
            slot.mRenderer!.Own[slot.index].Colour = ballGradientColor.At(Math.Clamp(share, 0, 1));
        health = Math.Min(health + increaseHealthPerHit, maxHealth);
        // Not limited here; the first rolling frame cuts it to `MostBlows`.
        blows++;
        foreach (var effect in onHitParticles)
            effect.Play();
    }

    /// <summary>Unless the player is past it.</summary>
    public void StartMove()
    {
        // Measured along Z, so a player level with the ball still sets it off, and so does a
        // missing player.
        if (
            Singleton.Get<Player>() is { } player
            && player.Entity.Position.Z - Entity.Position.Z >= Passed
        )
            return;
        col?.On = true;
        Entity.MoveToLevel();
        pressureRoot?.MoveToLevel();
        isRolling = true;
        startSfxData?.PlaySfx();
        // Ends the roll even if health is left.
        lastMoment = Tween.Delay(
            lifeTime,
            () =>
            {
                if (this.IsAlive())
                    DestroyBall();
            }
        );
    }

    protected override void OnFrame()
    {
        if (!isRolling || isEnding)
            return;
        blows = Math.Clamp(blows, 0, MostBlows);
        // Holds the frame time, so travel and spin speed up together. Five blows give 1 + .5 * 5 /
        // 10 = 1.25, which turns a speed of 9 into 11.25.
        float pace = (1 + MostBoost * blows / MostBlows) * Clock.Delta;
        Entity.Move(Vector3.UnitZ * (moveSpeed * pace));
        rotateRoot.Turn(rotateDir, rotateSpeed * pace);
        if (blows == 0)
            return;
        // One blow wears off every half second, so a full ten last about five seconds.
        blowTimer += Clock.Delta;
        if (blowTimer < SecondsOfBlow)
            return;
        blowTimer = 0;
        blows--;
    }

    protected override void OnSensorBegan(in Contact contact)
    {
        if (isEnding || contact.Entity.Get<SliceTargetDefault>() is not { } target)
            return;
        // Spent before the knock, so the target that takes the last health still falls.
        health--;
        KnockTarget(target);
        if (health <= 0)
            DestroyBall();
    }

    /// <summary>Tips it over, and then it falls apart.</summary>
    public void KnockTarget(SliceTargetDefault? target)
    {
        if (!target.IsAlive())
            return;
        // Set before the turn begins, so it already holds when `Fell` kills the target.
        target.IgnoreSliceOnKill = true;
        target
            .Entity.Add<BowlingLocalRotator>()
            .DoLocalRotate(new Vector3(52, Dice.Int(-1, 1), 0), () => Fell(target));
    }

    void Fell(SliceTargetDefault target)
    {
        knockSfxData?.PlaySfx();
        // The turn took time, and the target may have ended meanwhile.
        if (!target.IsAlive())
            return;
        target.IgnoreDefaultSfx = true;
        target.Entity.Move(Vector3.UnitZ * .5f);
        target.Kill();
        foreach (var part in target.fakeSwingTargetsList)
            if (part.IsAlive())
                part.rb?.Release();
    }

    /// <summary>Rolls it flat.</summary>
    public void PressureTarget(SliceTargetDefault? target)
    {
        if (!target.IsAlive())
            return;
        target.IgnoreSliceOnKill = target.IgnoreDefaultSfx = true;
        // Stands on the ground under the target, so that flattening it presses the target down to
        // the road. The tilt comes before the parenting, and the holder's own axes stay straight.
        var holder = Entity.New("Squashed", pressureRoot);
        holder.Position = target.Entity.Position with { Y = 0 };
        target.Entity.Turn(Vector3.UnitX, SquashTilt);
        target.Entity.SetParent(holder);
        Tween.Delay(SquashDelay, () => Squash(holder, target));
    }

    void Squash(Entity holder, SliceTargetDefault target)
    {
        if (!holder.IsAlive())
            return;
        Tween.ScaleZ(holder, 1.25f, .1f);
        Tween.ScaleX(holder, 1.15f, .1f);
        // The longest of the three tweens, .15 against .1 seconds, so the kill waits for the full
        // shape.
        Tween
            .ScaleY(holder, .15f, .15f)
            .WhenDone(() =>
            {
                pressureSfxData?.PlaySfx();
                if (target.IsAlive())
                    target.Kill();
            });
    }

    /// <summary>Flings it far down the road, to the side on which it stands.</summary>
    public void PushTarget(SliceTargetDefault? target)
    {
        if (!target.IsAlive())
            return;
        target.IgnoreDefaultSfx = true;
        pushSfxData?.PlaySfx();
        // Without a mesh there is nothing to fling, and the target goes without a `Kill`.
        if (!target.meshRoot.IsAlive())
        {
            target.Entity.Remove();
            return;
        }
        // The middle counts as the positive side. With the ball at Z 20, a target at X -1 lands at
        // X -10, Z 70.
        float side = target.Entity.Position.X >= 0 ? 1 : -1;
        var end = Entity.Position + new Vector3(side * PushAside, 0, PushAhead);
        Tween
            .Jump(target.meshRoot, end, PushHeight, 1, PushSeconds)
            .WhenDone(() =>
            {
                if (target.IsAlive())
                    target.Kill();
            });
    }

    /// <summary>Once.</summary>
    public void DestroyBall()
    {
        if (isEnding)
            return;
        isEnding = true;
        lastMoment.Stop();
        deathSfxData?.PlaySfx();
        end = Tween.Scale(Entity, 0, EndSeconds).WhenDone(Entity.Remove);
    }
}

/// <summary>Tips a target over, once.</summary>
public sealed class BowlingLocalRotator : Component
{
    const float Seconds = .2f;

    Tween? turning;

    public void DoLocalRotate(Vector3 rotateVector, Action onComplete) =>
        turning = Tween
            .TurnLocal(Entity, rotateVector, Seconds)
            .WhenDone(() =>
            {
                // Runs while the component still exists; `Remove` then takes only the component
                // off, not the target.
                onComplete();
                Remove();
            });

    protected override void OnSwitchedOff() => turning.Stop();
}
