namespace Ashbrand.Game.Shooter;

/// <summary>Lets a value of a material follow the damage: cracks, or heat.</summary>
public sealed partial class SliceTargetShaderSetter : Component
{
    public Renderer? objRenderer;

    /// <summary>A number of the material, by its name.</summary>
    public string shaderKey = "";
    public float startValue;
    public float endValue;

    /// <summary>Changes only when content calls `Hit`, and then all the way.</summary>
    public bool oneTime;

    float health;
    float currentHealth;

    public void Initialize(float health) => this.health = currentHealth = health;

    public void Hit(float damage)
    {
        if (oneTime)
            return;
        currentHealth = MathF.Max(currentHealth - damage, 0);
        Set(health == 0 ? endValue : Mix.Of(endValue, startValue, currentHealth / health));
    }

    void Set(float value) => objRenderer?.Own[0].Set(shaderKey, value);
}
