/*
 * Exposes the countdown, progress and close button of the placeholder video;
 * PlaceholderVideoController updates them and handles the click.
 */
using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;

namespace Talvo.GUI;

public class GUIPlaceholderVideo : GUIScreen
{
    public DataModel<PlaceholderVideoFields> Fields = new();
}

public class PlaceholderVideoFields : DataRow
{
    public DataField RemainingTime = null!;
    public DataField Progress = null!;
    public DataField CloseText = null!;
    public EventField OnClose = null!;
}
