/*
 * Drags an ore over a board with a simulated finger and checks grip, throw, lock and drop zone.
 * Board builds the camera, the caster, the manager and one ore at the origin, which lies under the
 * middle of the screen. Hold presses a place for some frames and LetGo lifts the finger there. The
 * manager picks up and moves the ore during those frames, so a check before them would see
 * nothing.
 */
using Ashbrand.Game.Flow;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Sword;
using static Ashbrand.Game.Tests.Presentation.Stage;

namespace Ashbrand.Game.Tests.Presentation;

/// <summary>A board seen from 10 metres above; the middle of the screen is its middle.</summary>
public class DragTests
{
    /// <summary>
    /// Half of a screen of 1080 by 1920.
    /// </summary>
    static readonly Vector2 middle = new(540, 960);

    static DraggableItemExample Board(out DragAndDropManager manager)
    {
        var eye = Entity.New("Camera");
        eye.SetPlace(new Vector3(0, 10, 0), Entity.RotationOf(90, 0, 0));
        World.Camera = eye.Add<Camera>();
        var caster = Entity
            .New("Caster")
            .Add<DragCasterSphere>(caster => caster.followTransform = Entity.New("Cursor"));
        manager = Manager<DragAndDropManager>(manager =>
        {
            manager.dragCaster = caster;
            manager.followCursor = caster.followTransform;
            manager.useTopDown = true;
            // The carrying height follows from this: the eye is at 10, so a held ore hangs at 10 -
            // 8 = 2.
            manager.planeYDistanceFromCamera = 8;
        });
        var ore = Entity.New("Ore");
        ore.Add<Collider>(collider => collider.Shape = new Ball { Radius = .5f });
        // There is no floor here, so with gravity the ore would fall away before it is touched.
        ore.Add<Body>(body => body.HasGravity = false);
        var item = ore.Add<DraggableItemExample>();
        Say(new OnMergeAreaOpenedREvent());
        Frames(1);
        return item;
    }

    static void Hold(Vector2 place, int frames = 1)
    {
        Touch(place.X, place.Y);
        Frames(frames);
    }

    static void LetGo(Vector2 place)
    {
        Touch(place.X, place.Y, down: false);
        Frames(1);
    }

    [Fact]
    public void AnOreIsCarriedBelowTheFingerAndThrown()
    {
        Loop.Reset();
        var item = Board(out var manager);
        // The ore rises and grows over several frames, hence 30 of them before height and size are
        // checked.
        Hold(middle, 30);
        Assert.True(manager.DragCaster!.HasDraggable);
        Assert.True(item.GetRigidbody()!.Held);
        Assert.Equal(2, item.Entity.Position.Y, 2);
        Assert.Equal(1.2f, item.Entity.LocalScale.X, 3);

        // Up on the screen is forward on the board.
        Hold(middle + new Vector2(0, 100), 2);
        // Released straight after the move, so the ore keeps some of its speed. The upper bound
        // makes sure that 100 pixels in two frames do not hurl it away.
        LetGo(middle + new Vector2(0, 100));
        Frames(2);
        Assert.False(item.GetRigidbody()!.Held);
        Assert.Equal(1, item.Entity.LocalScale.X, 3);
        Assert.InRange(item.GetRigidbody()!.Velocity.Z, .5f, 10);
    }

    [Fact]
    public void AnOreThatItsSlotHoldsStaysThere()
    {
        Loop.Reset();
        var item = Board(out _);
        // A slot grabs the ore inside the end-of-drag callback. Letting go must not free the body
        // after that, or the ore would drop out of its slot.
        item.onDragEndEvent.Add(() => item.GetRigidbody()!.Held = true);
        Hold(middle, 10);
        LetGo(middle);
        Frames(30);
        Assert.True(item.GetRigidbody()!.Held);
    }

    [Fact]
    public void WhatIsLockedStaysAndADropZoneTakesTheGrip()
    {
        Loop.Reset();
        var item = Board(out var manager);
        item.SetDraggableActive(false);
        Hold(middle, 10);
        Assert.Equal(0, item.Entity.Position.Y, 3);
        // The finger has to be lifted before the ore is unlocked, so that the next Hold is a new
        // touch.
        LetGo(middle);

        item.SetDraggableActive(true);
        Layers.Name(5, "DropZone");
        manager.DragCaster!.ignoreCastLayers = Layers.Mask("DropZone");
        var zone = Entity.New("Zone");
        zone.Layer = 5;
        zone.Position = new Vector3(3, 0, 0);
        zone.Add<Collider>(collider => collider.Shape = new Box { Size = Vector3.One });
        zone.Add<Body>(body => body.Held = true);
        zone.Add<CastIgnorer>();
        Hold(middle, 5);
        Assert.True(manager.DragCaster.HasDraggable);
        // The zone is 3 metres off the middle, so its place on the screen is computed by the
        // camera. One frame with the finger there is enough to lose the grip.
        var over = World.Camera!.ScreenPoint(zone.Position);
        Hold(new Vector2(over.X, over.Y));
        Assert.False(manager.DragCaster.HasDraggable);
    }
}
