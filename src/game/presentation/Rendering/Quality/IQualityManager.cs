namespace Talvo.Rendering;

public interface IQualityManager
{
    /// <summary>How far the cameras of a run see, in metres.</summary>
    int GetAdjustedFarClipPlane();
}
