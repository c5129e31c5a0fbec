namespace Ashbrand.Game.AdMediation;

/// <summary>Lengths as a phone's own layouts count them. Nobody calls it: a banner knows its height.</summary>
public static class TamselAdsAndroid
{
    public static float ConvertDpToPixel(float dp) => dp * Device.WindowScale;
}
