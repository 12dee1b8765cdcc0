namespace Talvo.GameLogic;

/// <summary>The allies that a run may meet.</summary>
public interface SupportProvider
{
    /// <summary>Null where the run has no such ally.</summary>
    Support? GetSupport(uint id);
    List<Support> GetAllSupports();
}
