// Given, and called by nobody so far.
namespace Ashbrand.Game.Presentation;

// The simple way: whoever touches a registered object finds it under one of these and hands itself over.

public interface ITriggerEnterDetection<in T>
{
    void TriggerEnterWith(T other);
}

public interface ITriggerExitDetection<in T>
{
    void TriggerExitWith(T other);
}

public interface ITriggerStayDetection<in T>
{
    void TriggerStayWith(T other);
}
