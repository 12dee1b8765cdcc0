using Stage;

namespace Talvo.Track;

public static class SimpleTransformUtils
{
    /// <summary>Takes the world pose of a scene object as local to another pose.</summary>
    public static void RelativeTo(this Transform globaltransform, SimpleTransform transform, out SimpleTransform result) =>
        result = ((SimpleTransform)globaltransform).RelativeTo(transform);
}
