namespace Ashbrand.Game.Flow;

/// <summary>Lets content fill a text when something happens. Nobody calls it.</summary>
public sealed class StringReplaceTrigger : Component
{
    public void ReplaceLevel(Label text) => text.Text = StringReplacer.ReplaceLevel(text.Text);
}
