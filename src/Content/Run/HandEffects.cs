/*
 * Makes the sparks and the wake that HandBody hangs on the joint at the middle of the blade, and
 * plays the feedback of a stab. Neither effect starts by itself: PlayerHand is given them as
 * fields, and has Stab wired to its onStab.
 */
using Ashbrand.Game.Presentation;

namespace Ashbrand.Content.Run;

/// <summary>What flies off the blade where it goes on and on through something.</summary>
static class HandEffects
{
    public static Particles Sparks(Entity blade, string name) =>
        Entity
            .New(name, blade)
            .Add<Particles>(sparks =>
            {
                // Three emitters are built this way and differ only in name, so each waits for its
                // own start.
                sparks.PlaysAtStart = false;
                sparks.Loops = true;
                sparks.Rate = 90;
                sparks.Shape = BirthShape.Ball;
                sparks.Extent = new Vector3(.25f);
                sparks.Spread = 80;
                sparks.Speed = new(3, 8);
                sparks.Life = new(.2f, .5f);
                sparks.Size = new(.05f, .14f);
                sparks.Gravity = 10;
                sparks.Stretch = .05f;
                sparks.Light = .6f;
                sparks.Palette = [Colour.Of(0xFFF6C8), Colour.Of(0xFFC23D), Colour.Of(0x8CF4FF)];
            });

    /// <summary>Behind the blade on fast roads.</summary>
    public static Trail Wake(Entity blade)
    {
        var entity = Entity.New("Wake", blade);
        // Built hidden, so the entity has to be shown before the trail is seen.
        entity.Shown = false;
        return entity.Add<Trail>(trail =>
        {
            trail.Seconds = .35f;
            trail.Width = .5f;
            trail.Colours = Gradient.Of(
                (0, Colour.Of(0xFFE27A, .7f)),
                (.5f, Colour.Of(0xFF8AD8, .4f)),
                (1, Colour.Of(0x7A6BFF, 0))
            );
        });
    }

    public static void Stab()
    {
        PlayFx.PlaySfx("SFX_HardHit", HapticPreset.HeavyImpact, false);
        // A scene without a CutFeel skips the kick and keeps the sound and the haptics.
        Engine.Scenes.First<CutFeel>()?.Kick(1.6f);
    }
}
