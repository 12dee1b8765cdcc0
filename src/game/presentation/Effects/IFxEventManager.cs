using Talvo.Definitions;

namespace Talvo.Effects;

public interface IFxEventManager
{
    /// <summary>Actions for other environments are left out.</summary>
    GameEnvironmentType Environmnet { get; set; }

    /// <summary>Puts back all that its effects changed.</summary>
    void Reset(bool forced);
}
