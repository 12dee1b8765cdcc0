/*
 * Holds the briefing's bound fields and the slot that creates its globe.
 */
using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;

namespace Talvo.GUI;

public class GUIStartLevel : GUITabScreen
{
    public DataModel<StartLevelFields> Fields = new();
    public Globe3DSlot Globe3D = null!;
}
