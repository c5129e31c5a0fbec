/*
 * Follows three small animations over time: a saw between two points, a scaler with two steps, and
 * a face that fades. Each test sets its component up with short durations and reads position,
 * scale or colour between stretches of Play. The ranges leave room for a frame more or less.
 */
using Ashbrand.Game.Presentation;

namespace Ashbrand.Game.Tests.Presentation;

public class MoverTests
{
    [Fact]
    public void AMoverComesFromWhereItStandsAndGoesBackAndForth()
    {
        Loop.Reset();
        var start = Entity.New("Start");
        var end = Entity.New("End");
        end.Position = new Vector3(4, 0, 0);
        var saw = Entity.New("Saw");
        saw.Position = new Vector3(2, 0, 0);
        var mover = saw.Add<Mover>(mover =>
        {
            (mover.startTransform, mover.endTransform) = (start, end);
            // It starts at its own place, 2, and heads for the start first. It is at 0 after .5
            // seconds, at 2 after 1, at 4 after 1.5 and at 2 again after 2, so the two equal
            // checks below see it on opposite ways.
            mover.startWithCurrentPosition = mover.goStartPosition = true;
        });

        // Half of the way takes half of the second.
        Frames(1);
        Play(.5f);
        Assert.InRange(saw.Position.X, 0, .1f);
        Play(.5f);
        Assert.InRange(saw.Position.X, 1.9f, 2.1f);
        Play(1);
        Assert.InRange(saw.Position.X, 1.9f, 2.1f);
        mover.On = false;
        float there = saw.Position.X;
        Play(1);
        Assert.Equal(there, saw.Position.X);
    }

    [Fact]
    public void AScalerWithACountPlaysItOnce()
    {
        Loop.Reset();
        var scaler = Entity
            .New("Implant")
            .Add<AnimationScaler>(scaler =>
            {
                scaler.scaleValueAxis1 = new Vector3(2);
                scaler.scaleValueAxis2 = new Vector3(3);
                scaler.duration1 = scaler.duration2 = .2f;
                scaler.isInfinite = false;
            });
        Play(.25f);
        // The first step ends at .2 seconds with a scale of 2, so .05 seconds of the way to 3 have
        // passed.
        Assert.InRange(scaler.Entity.LocalScale.X, 2, 2.9f);
        Play(1);
        Assert.Equal(3, scaler.Entity.LocalScale.X, 4);

        scaler.On = false;
        // Switching it on again must not replay a finished animation; a replay that stopped at the
        // first value would not end at 3 unnoticed only by chance of time.
        scaler.On = true;
        Play(1);
        Assert.Equal(3, scaler.Entity.LocalScale.X, 4);
    }

    [Fact]
    public void AFaceShowsFadesAndGoes()
    {
        Loop.Reset();
        var template = Entity.New("Face").Add<Picture>();
        var faces = Entity
            .New("Faces")
            .Add<EmojiManager>(faces =>
            {
                faces.emojiPrefab = template;
                faces.emojiDataList = [new() { emojiType = EmojiTypes.Happy }];
            });
        var root = Entity.New("Root");
        faces.SpawnEmoji(EmojiTypes.Sad, root, 2, .5f);
        // No entry exists for Sad, so nothing is spawned and nothing fails.
        Assert.Empty(root.Children);
        faces.SpawnEmoji(EmojiTypes.Happy, root, 2, .5f);
        var face = root.Children[0].Get<Picture>()!;
        // The fade lies inside the 2 seconds, not after them: the face is full until 1.5, partly
        // clear at 1.75 and removed by 2.05.
        Play(1.5f);
        Assert.Equal(1, face.Colour.A, 4);
        Play(.25f);
        Assert.InRange(face.Colour.A, .1f, .6f);
        Play(.3f);
        Assert.Empty(root.Children);
    }
}
