using Talvo.Definitions;

namespace Talvo.Effects;

public interface IFxEventManager
{
    /// <summary>Actions for other environments are skipped.</summary>
    GameEnvironmentType Environmnet { get; set; }

    /// <summary>Resets all actions.</summary>
    void Reset(bool forced);
}
