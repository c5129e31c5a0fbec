namespace Ashbrand.Game.Store;

/// <summary>
/// The panel stands off its place in the template and moves there.
/// Nobody calls it.
/// </summary>
public sealed class PopupOpeningDataPosition : PopupOpeningDataBase
{
    public override Tween OpeningRoutine(Entity targetRoot) =>
        Tween.MoveLocal(targetRoot, Vector3.Zero, openingDuration).With(openingEase);
}
