/*
 * Binds the tutorial popup's text and the button that continues it.
 */
using Korvat.GUIEngine;

namespace Talvo.GUI;

public class IngameTutorialFields : DataRow
{
    public DataField Text = null!;
    public EventField OnContinue = null!;
}
