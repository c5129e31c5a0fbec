using Ashbrand.Game.Presentation;

namespace Ashbrand.Content.Sounds;

/// <summary>Something that counts up: quick steps that rise.</summary>
static class Counting
{
    const int Steps = 5;

    public static void BeHeard(float seconds)
    {
        for (int i = 0; i < Steps; i++)
            Tween.Delay(seconds * i / Steps, () => PlayFx.Play("SFX_RoadmapPop", true));
    }
}
