/*
 * Calls Process on assets in array order; AssetData's own version does nothing, so only overrides
 * have an effect.
 */
namespace Talvo.Data;

public static class AssetDataUtil
{
    public static void Process(AssetData[] assets)
    {
        foreach (var asset in assets)
            asset.Process();
    }
}
