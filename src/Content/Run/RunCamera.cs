/*
 * Builds the camera entity and hangs its particle sources below it, so they keep their place in
 * the picture while the camera moves. Build hands the speed needles to MainCameraUtility and the
 * two confetti sources to CameraParticleEffectController. None of them plays at the start; they
 * wait to be set off.
 */
using Ashbrand.Game;
using Ashbrand.Game.Presentation;

namespace Ashbrand.Content.Run;

/// <summary>The camera of the run, with what flies past right in front of it.</summary>
static class RunCamera
{
    static readonly Colour[] festive =
    [
        Colour.Of(0xFF5C8A),
        Colour.Of(0xFFD23D),
        Colour.Of(0x35DDFF),
        Colour.Of(0x7A5BFF),
        Colour.Of(0x4BE08A),
    ];

    public static Camera Build()
    {
        var eye = Entity.New("Camera");
        var camera = eye.Add<Camera>(camera => camera.FieldOfView = 47.5f);
        eye.Add<MainCameraUtility>(utility =>
        {
            utility.mainCamera = camera;
            utility.speedParticle = AddSpeed(eye);
        });
        eye.Add<CameraParticleEffectController>(effects =>
            effects.confettiParticleList = [AddConfetti(eye, -1), AddConfetti(eye, 1)]
        );
        return camera;
    }

    /// <summary>Needles of air around the middle of the picture.</summary>
    static Particles AddSpeed(Entity eye)
    {
        var source = Entity.New("Speed", eye);
        source.LocalPosition = new Vector3(0, 0, 34);
        // They fly along its up axis, which looks back at the camera.
        source.LocalAngles = new Vector3(-90, 0, 0);
        // Hidden as well as not playing, so whoever starts the needles has to show this entity
        // too.
        source.Shown = false;
        return source.Add<Particles>(air =>
        {
            air.PlaysAtStart = false;
            air.Loops = air.Follows = true;
            air.Rate = 46;
            air.Shape = BirthShape.Ring;
            air.Extent = new Vector3(7.5f);
            air.Spread = 3;
            // At these speeds and lives a needle flies between 46 * .4 = 18.4 and 64 * .7 = 44.8.
            // From 34 ahead the slow ones fade out before the camera and the fast ones pass it.
            air.Speed = new(46, 64);
            air.Life = new(.4f, .7f);
            air.Size = new(.035f, .07f);
            air.Stretch = .06f;
            air.Colours = Gradient.Of(
                (0, Colour.White.Fade(0)),
                (.3f, Colour.White.Fade(.75f)),
                (1, Colour.White.Fade(.4f))
            );
        });
    }

    /// <summary>Confetti from a lower corner of the picture towards its middle.</summary>
    static Particles AddConfetti(Entity eye, int side)
    {
        var source = Entity.New("Confetti", eye);
        source.LocalPosition = new Vector3(side * 2.6f, -4.6f, 9);
        // The sign turns with the side: the right source, at x = 2.6, tilts to the left and the
        // left one to the right.
        source.LocalAngles = new Vector3(0, 0, side * 16);
        return source.Add<Particles>(paper =>
        {
            paper.PlaysAtStart = false;
            paper.Follows = true;
            paper.Seconds = .3f;
            // Both bursts, 76 pieces together, have to start within the .3 seconds above.
            paper.Bursts = [new(0, 46), new(.16f, 30)];
            paper.Spread = 20;
            paper.Speed = new(6, 13);
            paper.Drag = 1.1f;
            paper.Gravity = 5;
            paper.Waver = 1.4f;
            paper.Life = new(1.4f, 2.6f);
            paper.Size = new(.09f, .2f);
            paper.Spin = new(-400, 400);
            paper.Sprite = Sprite.Square;
            paper.Palette = [.. festive];
        });
    }
}
