namespace Ashbrand.Engine;

/// Curves for places, blend weights and public fields of entities below, found by name.
public sealed class Motion : DataAsset
{
    public float Length = 1;
    public bool Loops;
}

/// Plays motions on its entity and all below.
public sealed class Animator : Component
{
    public float Speed { get; set; } = 1;
    public bool HasStates => throw new NotImplementedException();

    public static int Id(string name) => throw new NotImplementedException();

    public void Play() => throw new NotImplementedException();

    /// The fade is a share of the state's length.
    public void Play(string state, float fade = 0, int layer = 0) =>
        throw new NotImplementedException();

    public void PlayOver(string state, float seconds, int layer = 0) =>
        throw new NotImplementedException();

    public void Set(string name, bool value) => throw new NotImplementedException();

    public void Set(string name, float value) => throw new NotImplementedException();

    public void Trigger(string name) => throw new NotImplementedException();

    public void ClearTrigger(string name) => throw new NotImplementedException();

    public bool GetBool(string name) => throw new NotImplementedException();

    public float GetFloat(string name) => throw new NotImplementedException();

    public int LayerOf(string name) => throw new NotImplementedException();

    public float GetWeight(int layer) => throw new NotImplementedException();

    public void SetWeight(int layer, float weight) => throw new NotImplementedException();

    /// Back to the default pose and state.
    public void Reset() => throw new NotImplementedException();
}

/// Lets bones lag behind. Speed 1 is normal, 999 follows at once.
public sealed class BoneMotion : Component
{
    public float Speed = 1;
}

/// A play with fixed times. It finds its actors by name when it starts.
public sealed class Cutscene : Component
{
    public float Time { get; set; }
    public float Length => throw new NotImplementedException();
    public bool IsPlaying { get; private set; }
    public Listeners Finished = new();

    public void Play() => throw new NotImplementedException();

    public void Pause() => throw new NotImplementedException();

    public void Stop() => throw new NotImplementedException();

    /// Shows the present moment at once, also while hidden.
    public void Evaluate() => throw new NotImplementedException();
}

/// Animators, cutscenes and bones, once a frame.
static class Motions
{
    public static void Run() { }
}
