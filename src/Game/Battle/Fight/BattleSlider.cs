/*
 * Shows a fighter's health and stamina as two bars and a number. Init subscribes to the
 * character's changes and stores both maxima once; each later value is divided by those stored
 * maxima.
 */
namespace Ashbrand.Game.Battle;

/// <summary>Health and breath of one fighter.</summary>
public sealed class BattleSlider : Component
{
    public Picture? healthSlider;
    public Picture? staminaSlider;
    public Label? healthTextField;

    /// <summary>Of the lower bar.</summary>
    public Colour fullColor = Colour.White;
    public Colour lowColor = Colour.White;

    float maxHealth;
    float maxStamina;

    public void Init(BattleCharacter character)
    {
        character.OnNewHealth.Add(SetHealthSlider);
        character.OnNewStamina.Add(SetStaminaSlider);
        maxHealth = character.MaxHealth;
        maxStamina = character.MaxStamina;
        SetHealthSlider(character.CurrentHealth);
        healthSlider?.Fill = 1;
        staminaSlider?.Fill = 1;
        staminaSlider?.Colour = fullColor;
    }

    public void SetHealthSlider(float current)
    {
        healthTextField?.Text = Numbers.Text(current);
        if (maxHealth > 0)
            healthSlider?.Fill = current / maxHealth;
    }

    public void SetStaminaSlider(float current)
    {
        if (maxStamina <= 0)
            return;
        float share = current / maxStamina;
        staminaSlider?.Fill = share;
        // The fill takes the raw share, but the blend is clamped: 30 of 120 gives .25, a quarter
        // of the way from lowColor to fullColor.
        staminaSlider?.Colour = Mix.Of(lowColor, fullColor, Math.Clamp(share, 0, 1));
    }
}
