namespace Talvo.Rendering;

public interface IQualityManager
{
    /// <summary>The far clip distance of the run cameras, in metres.</summary>
    int GetAdjustedFarClipPlane();
}
