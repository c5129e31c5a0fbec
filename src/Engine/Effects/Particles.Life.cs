/*
 * Bears, ages and moves the particles of a cloud and answers where, how large and in which colour
 * each is drawn. Simulate ages the living first, then lets Bear add new ones, then keeps the
 * entity's place for the next frame's births. The living stand without gaps in the first `count`
 * slots of `alive`; births append to them and Age closes the holes. Play and Restart go through
 * Begin, which must set clock and dice before anything is born.
 */
namespace Ashbrand.Engine;

public sealed partial class Particles
{
    const int FirstRoom = 32;

    Particle[] alive = [];
    int count;
    EffectDice dice;
    /// <summary>
    /// Part of the dice seed; above 0 it also tells Simulate that a play has begun, so
    /// RemoveWhenDone doesn't take an entity that never played.
    /// </summary>
    uint plays;
    bool isBearing;
    float time;
    /// <summary>
    /// The fraction of a birth carried to the next frame: at a Rate of 100, a frame of .016 s owes
    /// 1.6, bears one and keeps .6.
    /// </summary>
    float owed;
    Vector3 lastPosition;
    bool hasLastPosition;

    internal ReadOnlySpan<Particle> Alive => alive.AsSpan(0, count);

    /// <summary>Something is still born or alive.</summary>
    public bool IsPlaying => isBearing || count > 0;

    /// <summary>Goes on when it plays already.</summary>
    public void Play(bool children = true)
    {
        if (!isBearing)
            Begin();
        if (children)
            ForEachBelow(Entity, static below => below.Play(false));
    }

    /// <summary>Nothing more is born; what lives goes on.</summary>
    public void Stop(bool children = true)
    {
        isBearing = false;
        if (children)
            ForEachBelow(Entity, static below => below.Stop(false));
    }

    public void Restart(bool children = true)
    {
        count = 0;
        Begin();
        if (children)
            ForEachBelow(Entity, static below => below.Restart(false));
    }

    public void Clear(bool children = true)
    {
        count = 0;
        if (children)
            ForEachBelow(Entity, static below => below.Clear(false));
    }

    static void ForEachBelow(Entity entity, Action<Particles> act)
    {
        foreach (var child in entity.ChildList)
        {
            if (child.Get<Particles>() is { } below)
                act(below);
            ForEachBelow(child, act);
        }
    }

    protected internal override void OnSwitchedOn()
    {
        Stage.Particles.Add(this);
        // Nested clouds are left out, since each follows its own PlaysAtStart when it is switched
        // on.
        if (PlaysAtStart)
            Restart(children: false);
    }

    protected internal override void OnSwitchedOff()
    {
        Stage.Particles.Remove(this);
        isBearing = false;
        count = 0;
    }

    void Begin()
    {
        isBearing = true;
        time = -Delay;
        owed = 0;
        // Otherwise the first births would be strewn along the way from where the entity stood
        // before this play.
        hasLastPosition = false;
        // Each play of each entity has its own picture, and the same one on every run.
        dice = new EffectDice((uint)Entity.Id * 131 + ++plays);
    }

    internal void Simulate(float seconds)
    {
        seconds *= SpeedFactor;
        if (count > 0)
            Age(seconds);
        if (isBearing)
            Bear(seconds);
        lastPosition = Entity.Position;
        hasLastPosition = true;
        if (RemoveWhenDone && plays > 0 && !IsPlaying && !PlaysBelow(Entity))
            Entity.Remove();
    }

    static bool PlaysBelow(Entity entity)
    {
        foreach (var child in entity.ChildList)
            if (child.Get<Particles>() is { IsRunning: true, IsPlaying: true } || PlaysBelow(child))
                return true;
        return false;
    }

    // ---- birth ----

    void Bear(float seconds)
    {
        float before = time;
        time += seconds;
        if (time < 0)
            return;
        // The first frame of a play also gives what is due at 0.
        float from = before <= 0 ? -1 : before;
        // A play without loops ends its Rate at Seconds: from .99 to 1.01 with Seconds 1, only .01
        // s counts.
        float until = Loops ? time : MathF.Min(time, Seconds);
        foreach (var burst in Bursts)
            if (burst.At > from && burst.At <= time)
                Bear(burst.Count, 0);
        owed += MathF.Max(0, until - MathF.Max(before, 0)) * Rate;
        int due = (int)owed;
        owed -= due;
        Bear(due, seconds);
        if (time < Seconds)
            return;
        if (Loops)
            time -= MathF.Max(Seconds, .001f);
        else
            isBearing = false;
    }

    /// <summary>Those of one frame are spread over the way that the entity made in it.</summary>
    void Bear(int births, float frame)
    {
        // Births beyond Most are dropped, not put off, since nothing puts them back into `owed`.
        births = Math.Min(births, Most - count);
        if (births <= 0)
            return;
        MakeRoom(count + births);
        var (position, rotation) = Follows
            ? (Vector3.Zero, Quaternion.Identity)
            : (Entity.Position, Entity.Rotation);
        var way = Follows || !hasLastPosition ? Vector3.Zero : lastPosition - position;
        float scale = Follows ? 1 : Entity.Size.X;
        for (int i = 0; i < births; i++)
        {
            // Two births of a frame lie at .25 and .75 of the way back to the last place; bursts
            // pass a frame of 0 and stay at the entity's present place.
            float ago = (i + .5f) / births;
            ref var particle = ref alive[count++];
            particle = Born(rotation, scale);
            particle.Position += position + (frame > 0 ? way * ago : Vector3.Zero);
            particle.Position.Y = MathF.Max(particle.Position.Y, Floor);
        }
    }

    Particle Born(Quaternion rotation, float scale)
    {
        var offset = BirthPlace();
        var direction = dice.Cone(Spread);
        // A birth in the very middle has no direction away from it; there the cone counts alone.
        if (Outwards > 0 && Mix.Direction(offset) is var away && away != Vector3.Zero)
            direction = Mix.Direction(Vector3.Lerp(direction, away, Outwards));
        // The dice are drawn in the order written here; another order changes the picture of a
        // play. Life stays at .01 or more, since Share divides by it.
        return new Particle
        {
            Position = Vector3.Transform(offset, rotation) * scale,
            Velocity =
                Vector3.Transform(direction, rotation) * dice.Pick(Speed) * SpeedShare * scale
                + Push,
            Life = MathF.Max(dice.Pick(Life), .01f),
            Size = dice.Pick(Size) * scale,
            Turn = dice.Pick(Turn) * MathF.PI / 180,
            Spin = dice.Pick(Spin) * MathF.PI / 180,
            Axis = dice.Direction(),
            Colour = Palette.Count == 0 ? Colour.White : Palette[dice.Below(Palette.Count)],
        };
    }

    Vector3 BirthPlace()
    {
        switch (Shape)
        {
            case BirthShape.Ball:
                // The cube root fills the ball evenly: a share of .125 lands at half the radius,
                // which holds an eighth of the volume.
                return dice.Direction() * Extent.X * MathF.Cbrt(dice.Share());
            case BirthShape.Box:
                return new Vector3(dice.Share(), dice.Share(), dice.Share()) * 2 * Extent - Extent;
            case BirthShape.Disc:
            case BirthShape.Ring:
                var (sine, cosine) = MathF.SinCos(dice.Share() * MathF.Tau);
                float reach = Shape == BirthShape.Ring ? 1 : MathF.Sqrt(dice.Share());
                return new Vector3(cosine, 0, sine) * Extent.X * reach;
            default:
                return Vector3.Zero;
        }
    }

    /// <summary>
    /// Replaces the array, so it must run before Bear takes a ref into it. 40 needed give room for
    /// 60, so that not every birth copies.
    /// </summary>
    void MakeRoom(int needed)
    {
        if (needed > alive.Length)
            Array.Resize(ref alive, Math.Max(FirstRoom, needed * 3 / 2));
    }

    // ---- life ----

    void Age(float seconds)
    {
        int living = 0;
        // Exponential, so the loss in a second doesn't hang on the frame rate: Drag 1 keeps about
        // 37 % of the speed.
        float kept = MathF.Exp(-Drag * seconds);
        for (int i = 0; i < count; i++)
        {
            var particle = alive[i];
            particle.Age += seconds;
            if (particle.Age >= particle.Life)
                continue;
            Move(ref particle, seconds, kept);
            // `living` never passes i, so survivors move down in order and overwrite nothing
            // unread.
            alive[living++] = particle;
        }
        count = living;
    }

    void Move(ref Particle particle, float seconds, float kept)
    {
        particle.Velocity.Y -= Gravity * seconds;
        particle.Velocity *= kept;
        particle.Position += particle.Velocity * seconds;
        if (Waver > 0)
        {
            float phase = particle.Axis.X * 20 + particle.Age * 4;
            var side = new Vector3(MathF.Sin(phase), 0, MathF.Cos(phase * 1.3f));
            particle.Position += side * Waver * seconds;
        }
        particle.Turn += particle.Spin * seconds;
        if (particle.Position.Y >= Floor)
            return;
        particle.Position.Y = Floor;
        // Bounces with 30 % of the fall and keeps 40 % of the sideways speed: falling at 2 m/s, it
        // rises at .6.
        particle.Velocity = new Vector3(.4f, -.3f, .4f) * particle.Velocity;
        particle.Spin *= .4f;
    }

    // ---- look ----

    internal Vector3 PlaceOf(in Particle particle) =>
        Follows ? Entity.PointOutside(particle.Position) : particle.Position;

    internal float SizeOf(in Particle particle) => particle.Size * Sizes.At(particle.Share);

    /// <summary>
    /// StartColour and Colours are read anew each time, so a change shows on the living at once;
    /// the palette colour stays as born.
    /// </summary>
    internal Colour ColourOf(in Particle particle) =>
        StartColour.Times(particle.Colour).Times(Colours.At(particle.Share));
}
