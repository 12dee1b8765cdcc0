using Stage;

namespace Talvo.Bosses;

public class MurtleView : PigeonView
{
    [Authored]
    internal Transform? _vaacumTarget;

    /// <summary>The point that coins fly to.</summary>
    public Transform? VacuumTarget => _vaacumTarget;
}
