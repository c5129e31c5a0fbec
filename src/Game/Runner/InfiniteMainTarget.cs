/*
 * Moves its entity along Z in each frame between StartMove and StopMove, and holds the references
 * that a finale needs to take over the run.
 */
using Ashbrand.Game.Presentation;

namespace Ashbrand.Game.Runner;

/// The point that carries the player along the road. The other file holds how it drives a finale.
public partial class InfiniteMainTarget : Component
{
    public HorizontalSwerveInputController? playerSwerveController;
    public Collider? groundCollider;
    public Entity? bonusBoard;
    public float speed;

    bool _canMove;
    float _currentSpeed;
    float _currentBonusSpeed;

    public HorizontalSwerveInputController? PlayerSwerveController => playerSwerveController;
    public EpicSlicerType CurrentEpicSlicer { get; set; }

    public float CurrentBonusSpeed
    {
        get => _currentBonusSpeed;
        set => _currentBonusSpeed = value;
    }

    protected override void OnCreated() => HearFinales();

    protected override void OnFrame()
    {
        // Copied before the check, so a change of speed counts from the next frame on, and the
        // value is current even while the runner stands still.
        _currentSpeed = speed;
        if (_canMove)
            Entity.MoveInside(Vector3.UnitZ * (_currentSpeed + _currentBonusSpeed) * Clock.Delta);
    }

    public void StartMove() => _canMove = true;

    public void StopMove() => _canMove = false;
}
