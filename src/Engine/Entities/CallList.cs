using System.Reflection;

namespace Ashbrand.Engine;

/// <summary>The components that have something to do in one phase, in order of creation.</summary>
sealed class CallList(string method)
{
    readonly List<Component> components = [];
    readonly Dictionary<Type, bool> hasMethod = [];

    public void Add(Component component)
    {
        if (Has(component.GetType()))
            components.Add(component);
    }

    /// <summary>Most components have no work in most phases; they don't even stand in the list.</summary>
    bool Has(Type type)
    {
        if (hasMethod.TryGetValue(type, out bool known))
            return known;
        const BindingFlags Instance =
            BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;
        bool has = type.GetMethod(method, Instance, [])!.DeclaringType != typeof(Component);
        return hasMethod[type] = has;
    }

    /// <summary>Calls those that ran when the phase began and still run.</summary>
    public void Run(long phase, Action<Component> call)
    {
        int count = components.Count;
        for (int i = 0; i < count && i < components.Count; i++)
        {
            var component = components[i];
            if (component is { IsRunning: true, IsSilenced: false } && component.RunsSince < phase)
                Lifecycle.Call(component, call, method);
        }
    }

    public void ForgetGone() => components.RemoveAll(component => component.IsGone);

    public void Clear() => components.Clear();
}
