namespace Ashbrand.Engine;

public static class AssetCopying
{
    /// <summary>
    /// The same rules as for entities: public fields travel, listeners added in code are left out.
    /// </summary>
    public static T Copy<T>(this T asset)
        where T : DataAsset
    {
        var work = CopyWork.Begin();
        try
        {
            var copy = (T)RecordRule.For(asset).Copy(asset, work);
            copy.Name = $"{asset.Name} (Clone)";
            Loop.Guard(copy.OnLoaded, $"{copy.Name}, loaded");
            return copy;
        }
        finally
        {
            work.End();
        }
    }
}
