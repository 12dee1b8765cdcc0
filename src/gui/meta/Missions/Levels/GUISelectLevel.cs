/*
 * Holds the objects of the level selection screen that the controller drives: the screen's fields,
 * the level rows, their scroll list and container, and two sounds.
 */
using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;
using Stage;

namespace Talvo.GUI;

public class GUISelectLevel : GUITabScreen
{
    public DataModel<SelectLevelFields> Fields = new();
    public DataModel<LevelFields> LevelFields = new();

    /// <summary>A test control, which the controller deactivates.</summary>
    public GUIInputComponent? CompleteLevel;
    public GUIScrollListNew LevelScrollist = null!;
    public GUIContainer Container = null!;
    public AudioSource StarSound = null!;
    public AudioSource UnlockSound = null!;
}
