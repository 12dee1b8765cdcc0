using Stage;

namespace Talvo;

public static class GeneralExtensions
{
    /// <summary>Destroys the object at the end of the frame. Accepts null.</summary>
    public static void DestroySafe(this StageObject? obj) => Objects.Destroy(obj);
}
