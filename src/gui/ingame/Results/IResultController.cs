using Korvat.GUIEngine;

namespace Talvo.GUI;

/// <summary>The result screen after a run.</summary>
public interface IResultController : IGUIController
{
    /// <summary>The player's choice; valid once the screen has responded.</summary>
    ResultEndType GetResultQuitType();
}
