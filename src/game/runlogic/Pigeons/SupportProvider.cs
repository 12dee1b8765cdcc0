namespace Talvo.GameLogic;

/// <summary>Provides the allies available in a run.</summary>
public interface SupportProvider
{
    /// <summary>Null if the run has no such ally.</summary>
    Support? GetSupport(uint id);
    List<Support> GetAllSupports();
}
