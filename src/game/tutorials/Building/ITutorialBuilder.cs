using Talvo.GUI;

namespace Talvo.Tutorials;

/// <summary>Describes one tutorial.</summary>
public interface ITutorialBuilder
{
    TutorialType Type { get; }

    /// <summary>The tutorial before this one.</summary>
    TutorialType PreconditonType { get; }

    TutorialType NextType { get; }

    /// <summary>The tab on which the menus open when the game starts with this tutorial.</summary>
    NavigatorTabType DefaultTabRequirement { get; }

    /// <summary>Whether the player's data shows that the player has done what the tutorial teaches.</summary>
    bool CheckCompletedByClientData { get; }

    Tutorial Build();

    /// <summary>Builds the steps that run first when the game starts with this tutorial.</summary>
    Tutorial BuildCondition();
}
