namespace Ashbrand.Game.Shell;

/// <summary>Which beat of the engine drives a component.</summary>
public enum UpdateType
{
    Empty = -1,
    Normal = 0,
    Fixed = 1,
    Late = 2,
}

/// <summary>When a component gets ready by itself; `Manual` waits for the call.</summary>
public enum InitType
{
    Created = 0,
    SwitchedOn = 1,
    FirstFrame = 2,
    Manual = 3,
}
