/*
 * Declares the credits view: its scrolling text and the row whose close event CreditsController
 * binds.
 */
using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;

namespace Talvo.GUI;

public class GUICredits : GUIScreen
{
    public DataModel<CreditsFields> Fields = new();
    public CreditsText CreditsText = null!;
}

public class CreditsFields : DataRow
{
    public EventField OnCloseClick = null!;
}
