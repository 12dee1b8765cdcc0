namespace Talvo.Art.Figures.Agents;

/// <summary>The versions of an agent's mesh. They share the skeleton.</summary>
public enum AgentModel
{
    /// <summary>Low-poly, with a tie that streams over the shoulder.</summary>
    Run,

    /// <summary>As low-poly as in a run, but dressed as in the menus, for shots from the front.</summary>
    Cinematic,

    /// <summary>Detailed, with a hanging tie.</summary>
    Menu,
}
