/*
 * Declares the bound fields, ability rows and test tool button of the pause screen;
 * PauseController fills and binds them, and the classes hold no logic of their own.
 */
using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;

namespace Talvo.GUI;

public class PauseFields : DataRow
{
    public EventField OnMainMenu = null!;
    public EventField OnResume = null!;
    public EventField OnTestTools = null!;
    public DataField LastHighScoreTitle = null!;
    public DataField LastHighScore = null!;
    public DataField PromotionInfoText = null!;
}

public class GUIPause : GUIScreen
{
    public DataModel<PauseFields> Fields = new();
    public DataModel<CharacterSkill> CharacterSkills = new();
    public GUIInputComponent TestToolButton = null!;
}
