namespace Ashbrand.Engine;

/// <summary>
/// Quads that are drawn at once. `Source` is what their texture comes from, `Clip` the only part of
/// the canvas that shows them, `Place` an index into the canvas's places.
/// </summary>
public readonly record struct CanvasRun(
    CanvasShape Shape,
    object? Source,
    Rect? Clip,
    int Place,
    int Start,
    int Count
);
