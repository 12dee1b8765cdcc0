/*
 * Exposes a single field, which WaitingPopupController hides at first and shows after its delay.
 */
using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;

namespace Talvo.GUI;

public class GUIWaitingPopup : GUIScreen
{
    public DataModel<WaitingPopupFields> Fields = new();
}

public class WaitingPopupFields : DataRow
{
    /// <summary>Everything that is visible.</summary>
    public DataField Components = null!;
}
