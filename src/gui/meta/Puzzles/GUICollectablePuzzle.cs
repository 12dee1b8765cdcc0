/*
 * Holds the bound parts of the puzzle popup: the click events and title as data rows, and the
 * picture, frame and buttons as objects that the controller moves and resizes directly.
 */
using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;
using Stage;

namespace Talvo.GUI;

/// <summary>The controller sizes <see cref="Window"/> and places the other parts within it.</summary>
public class GUICollectablePuzzle : GUIScreen
{
    public DataModel<CollectablePuzzleMethods> Methods = new();
    public DataModel<CollectablePuzzleTexts> Texts = new();
    /// <summary>
    /// Its renderer supplies both the displayed sprite and the texture for export.
    /// </summary>
    public GUISprite Pic = null!;
    public RectTransform Window = null!;
    public RectTransform CloseButton = null!;
    public RectTransform Header = null!;
    public RectTransform ExportButton = null!;
    public RectTransform ShareButton = null!;
}

public class CollectablePuzzleMethods : DataRow
{
    public EventField OnCloseClick = null!;
    public EventField OnExportClick = null!;
    public EventField OnShareClick = null!;
}

public class CollectablePuzzleTexts : DataRow
{
    public DataField TitleText = null!;
}
