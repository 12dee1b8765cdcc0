/*
 * Ranks quality levels upwards from zero: MIN 0, Low 1, High 2.
 */
namespace Talvo.Rendering;

public partial class QualityManager
{
    public enum eQualityLevel : uint
    {
        MIN,
        Low,
        High,
        MAX = int.MaxValue,
    }
}
