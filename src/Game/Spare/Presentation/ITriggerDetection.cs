namespace Ashbrand.Game.Presentation;

// The simple way: whoever touches a registered object finds it under one of these and hands itself over.

/// <summary>Nobody calls it.</summary>
public interface ITriggerEnterDetection<in T>
{
    void TriggerEnterWith(T other);
}

/// <summary>Nobody calls it.</summary>
public interface ITriggerExitDetection<in T>
{
    void TriggerExitWith(T other);
}

/// <summary>Nobody calls it.</summary>
public interface ITriggerStayDetection<in T>
{
    void TriggerStayWith(T other);
}
