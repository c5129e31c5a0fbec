/*
 * Describes the particle clouds and the trail that belong to fighters and their swords. The
 * contact sparks are a catalogue template, while the elements and the revival light are built
 * directly under an entity that the caller gives. OnSword and OnBody both go through Element,
 * which sets what the clouds share and then what the type changes, and they wrap each cloud in a
 * holder that names its type. None of the clouds plays at its start, so whoever holds one has to
 * start it.
 */
using Ashbrand.Game.Battle;
using Ashbrand.Game.Flow;
using Ashbrand.Game.Presentation;

namespace Ashbrand.Content.Battle;

/// <summary>What flies off fighters: sparks of a hit, and the elements on swords and bodies.</summary>
static class BattleEffects
{
    const string ContactPath = "Effects/Sword contact";

    /// <summary>Of a plain blade, in metres of the run; the fighter's hand makes it smaller.</summary>
    static readonly Vector3 blade = new(.62f, .3f, 1.1f);

    /// <summary>
    /// Loads the template's entity and takes its particles; Register must have run before.
    /// </summary>
    public static Particles Contact => Catalog.Load<Entity>(ContactPath)!.Get<Particles>()!;

    public static void Register() => Catalog.Template(ContactPath, BuildContact);

    /// <summary>Needles of hot metal and some drops. No glow: it would hide the faces.</summary>
    static Entity BuildContact()
    {
        var root = Entity.New("Contact");
        root.Add<Particles>(it =>
        {
            // The sparks wait until a hit plays them.
            it.PlaysAtStart = false;
            // A very short run: the needles come from the burst, not from a steady stream.
            it.Seconds = .05f;
            it.Bursts = [new(0, 14)];
            it.Spread = 75;
            it.Speed = new(3, 8);
            it.Life = new(.16f, .38f);
            it.Size = new(.04f, .1f);
            it.Stretch = .05f;
            it.Gravity = 9;
            it.Palette = [Colour.Of(0xFFF6C8), Colour.Of(0xFFC23D), Colour.Of(0xFF8A2E)];
            it.Light = .5f;
        });
        return root;
    }

    // ---- elements ----

    static readonly Colour[] flames =
    [
        Colour.Of(0xFFE27A),
        Colour.Of(0xFFB02E),
        Colour.Of(0xFF7A1F),
        Colour.Of(0xFF5414),
    ];
    /// <summary>
    /// Ice and lightning have palettes of three colours, fire has four; Element copies them into
    /// each cloud.
    /// </summary>
    static readonly Colour[] frost =
    [
        Colour.Of(0xFFFFFF),
        Colour.Of(0xBFF4FF),
        Colour.Of(0x6FD8FF),
    ];
    static readonly Colour[] sparks =
    [
        Colour.Of(0xFFF27A),
        Colour.Of(0xFFFFFF),
        Colour.Of(0xB98AFF),
    ];

    /// <summary>
    /// Hangs a trail and three silent clouds under the length part of the sword and returns the
    /// clouds, one for each element. The sword's scale roots must already hold that part. Each call
    /// adds new entities, so call it once for a sword.
    /// </summary>
    public static List<SwordEffectParticleHolder> OnSword(BattleSword sword)
    {
        // Along the blade, however long it is.
        var place = sword.scaleRoots[SwordModeTypes.Sword][SwordPartsType.Length];
        AddSweep(place);
        return
        [
            Of(BattleAttackEffectType.Fire),
            Of(BattleAttackEffectType.Ice),
            Of(BattleAttackEffectType.Lightning),
        ];

        // Makes the cloud in the size of the blade and pairs it with its type, by which the holder
        // is found again.
        SwordEffectParticleHolder Of(BattleAttackEffectType type)
        {
            var cloud = Element(place, type, blade, .62f);
            // Moves the cloud 1.1 out along the local Z axis, the way the blade points, so it is
            // not centred on the root of the blade.
            cloud.Entity.LocalPosition = new Vector3(0, 0, blade.Z);
            return new SwordEffectParticleHolder { effectType = type, effectParticle = cloud };
        }
    }

    /// <summary>A plain blade draws its way in the air as well as a burning one does.</summary>
    static void AddSweep(Entity place)
    {
        var sweep = Entity.New("Sweep", place);
        // At 1.1 * 1.05 = 1.155, slightly further out than the element clouds.
        sweep.LocalPosition = new Vector3(0, 0, blade.Z * 1.05f);
        sweep.Add<Trail>(it =>
        {
            it.Blade = new Vector3(0, 0, blade.Z);
            it.Seconds = .16f;
            it.Light = .05f;
            // Opacity falls from .8 over .5 to 0, so the trail ends without a visible edge.
            it.Colours = Gradient.Of(
                (0, Colour.Of(0xFFF1D8).Fade(.8f)),
                (.35f, Colour.Of(0xFFA04A).Fade(.5f)),
                (1, Colour.Of(0xFF5A3A).Fade(0))
            );
        });
    }

    /// <summary>
    /// One holder for each element, each with its own cloud and looping sound. Each call adds
    /// entities and components to the body, so call it once for a fighter.
    /// </summary>
    public static List<BattleDebuffEffectHolder> OnBody(Entity body) =>
        [
            OnBody(body, BattleAttackEffectType.Fire, "SFX_FireLoop"),
            OnBody(body, BattleAttackEffectType.Ice, "SFX_IceLoop"),
            OnBody(body, BattleAttackEffectType.Lightning, "SFX_LightningLoop"),
        ];

    static BattleDebuffEffectHolder OnBody(Entity body, BattleAttackEffectType type, string sound)
    {
        // The box is upright and smaller than the one on a sword, and its particles are smaller
        // too: .4 against .62.
        var cloud = Element(body, type, new Vector3(.5f, .7f, .45f), .4f);
        // Lifts the cloud from the feet to the trunk.
        cloud.Entity.LocalPosition = new Vector3(0, .9f, 0);
        // Fire and ice also get solid pieces that show while the cloud plays. Lightning has
        // particles only. The last argument is true for fire and false for ice.
        if (type != BattleAttackEffectType.Lightning)
            ElementLooks.OnBody(body, cloud, type == BattleAttackEffectType.Fire);
        return new BattleDebuffEffectHolder
        {
            effectType = type,
            particles = [cloud],
            effectSound = SfxData.Of($"Sounds/{sound}"),
        };
    }

    /// <summary>
    /// Builds a looping box cloud for one element under the given entity. The particle sizes are
    /// shares of `size`: fire on a sword, with .62, spans about .19 to .37, and on a body, with .4,
    /// .12 to .24.
    /// </summary>
    static Particles Element(
        Entity under,
        BattleAttackEffectType type,
        Vector3 extent,
        float size
    ) =>
        Entity
            .New($"{type}", under)
            .Add<Particles>(it =>
            {
                it.PlaysAtStart = false;
                it.Loops = true;
                it.Shape = BirthShape.Box;
                it.Extent = extent;
                // Holds for fire and ice; the lightning case replaces it.
                it.Speed = .1f;
                switch (type)
                {
                    case BattleAttackEffectType.Fire:
                        it.Rate = 120;
                        // Pushes the flames upwards, while ice below gets a weak push downwards.
                        it.Push = new Vector3(0, 2.2f, 0);
                        it.Life = new(.18f, .4f);
                        it.Size = new(size * .3f, size * .6f);
                        it.Stretch = .07f;
                        // Spread into a new collection, so a change to one cloud's palette leaves
                        // the shared colours alone.
                        it.Palette = [.. flames];
                        it.Waver = .4f;
                        it.Light = .25f;
                        break;
                    case BattleAttackEffectType.Ice:
                        it.Rate = 34;
                        it.Push = new Vector3(0, -.5f, 0);
                        it.Life = new(.4f, .8f);
                        it.Size = new(size * .4f, size * .8f);
                        it.Palette = [.. frost];
                        it.Sprite = Sprite.Star;
                        it.Light = .3f;
                        break;
                    // Lightning, and whatever other type is passed. It has no push; higher speed,
                    // very short lives and a long stretch make it jump instead of drift.
                    default:
                        it.Rate = 46;
                        it.Speed = new(.5f, 2);
                        it.Life = new(.06f, .14f);
                        it.Size = new(size * .2f, size * .4f);
                        it.Stretch = .12f;
                        it.Palette = [.. sparks];
                        it.Light = .6f;
                        break;
                }
            });

    /// <summary>Light that rises around one who stands up again.</summary>
    public static Particles Revival(Entity under) =>
        Entity
            .New("Revival", under)
            .Add<Particles>(it =>
            {
                // The caller gets the particles back and must play them.
                it.PlaysAtStart = false;
                // Loops is not set here as it is in Element: the light belongs to one rise and is
                // over after .8 seconds.
                it.Seconds = .8f;
                it.Rate = 60;
                it.Shape = BirthShape.Ring;
                it.Extent = new Vector3(.7f);
                it.Speed = .1f;
                it.Push = new Vector3(0, 2.4f, 0);
                it.Life = new(.4f, .9f);
                it.Size = new(.1f, .24f);
                it.Sprite = Sprite.Star;
                it.Palette = [Colour.Of(0xFFF6C8), Colour.Of(0xFFD23D), Colour.Of(0x9CFFC4)];
                it.Light = .5f;
            });
}
