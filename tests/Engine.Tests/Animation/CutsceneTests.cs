/*
 * Plays a one-second Cutscene that moves a sword, hides a mould and raises signals, which Signals
 * keeps in the order they come. Stage builds the scene without its actors; each test adds them as
 * children, found by name. One test plays it through, the other jumps to a moment and evaluates it
 * by hand.
 */
using static Ashbrand.Engine.Tests.Steps;

namespace Ashbrand.Engine.Tests.Animation;

public class CutsceneTests
{
    sealed class Signals : Component
    {
        public List<string> Told { get; } = [];
    }

    static Cutscene Stage(out Signals signals)
    {
        var entity = Entity.New("Stage");
        signals = entity.Add<Signals>();
        return entity.Add<Cutscene>(scene =>
            scene.Motion = new Motion { Length = 1 }
                .Move("Sword", (0, 0, 0, 0), (1, 0, 2, 0))
                .Show("Mould", (0, true), (.5f, false))
                .Call<Signals>(0, signals => signals.Told.Add("lava"))
                .Call<Signals>(.5f, signals => signals.Told.Add("boxes"))
                .Call<Signals>(1, signals => signals.Told.Add("end"))
        );
    }

    [Fact]
    public void ActorsAreFoundWhenItStartsAndSignalsComeInTime()
    {
        Loop.Reset();
        var scene = Stage(out var signals);
        var mould = Entity.New("Mould", scene.Entity);
        var sword = Entity.New("Blank", scene.Entity);
        scene.Finished.Add(() => signals.Told.Add("finished"));
        Frames(5);

        // The sword gets its name only now, so it moves only if Play looks for the actors.
        sword.Name = "Sword";
        InFrame(scene.Play);
        Assert.Equal(["lava"], signals.Told);
        Frames(30);
        Assert.Equal(1, sword.Position.Y, 3);
        Assert.False(mould.Shown);
        Assert.Equal(["lava", "boxes"], signals.Told);
        Frames(30);
        Assert.Equal(2, sword.Position.Y);
        // The signal on the last key comes before the Finished listeners.
        Assert.Equal(["lava", "boxes", "end", "finished"], signals.Told);
        Assert.False(scene.IsPlaying);
    }

    [Fact]
    public void AJumpRaisesNoSignalAndShowsItsMomentEvenHidden()
    {
        Loop.Reset();
        var scene = Stage(out var signals);
        var sword = Entity.New("Sword", scene.Entity);
        var mould = Entity.New("Mould", scene.Entity);
        scene.Entity.Shown = false;

        scene.Time = .5f;
        scene.Evaluate();
        Assert.Equal(1, sword.LocalPosition.Y, 4);
        Assert.False(mould.Shown);

        scene.Entity.Shown = true;
        scene.Play();
        Frames(3);
        scene.Pause();
        Frames(60);
        // Playing went on from .5, yet "boxes", which lies exactly there, stays silent: only
        // moments passed after the jump are told.
        Assert.Empty(signals.Told);

        scene.Stop();
        // Stop goes back to the start, and Evaluate then shows that moment: sword down, mould
        // visible.
        scene.Evaluate();
        Assert.Equal(0, sword.LocalPosition.Y);
        Assert.True(mould.Shown);
        Assert.Empty(signals.Told);
    }
}
