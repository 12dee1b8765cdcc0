using Stage;

namespace Talvo.Track;

public static class SimpleTransformUtils
{
    /// <summary>Treats a transform's world pose as local and transforms it by a parent pose.</summary>
    public static void RelativeTo(this Transform globaltransform, SimpleTransform transform, out SimpleTransform result) =>
        result = ((SimpleTransform)globaltransform).RelativeTo(transform);
}
