namespace Talvo.GUI;

public class TopbarInfoDisplaySlot : DisplaySlot<TopbarInfoDisplayModel, TopbarInfoDisplayController, GUITopbarInfoDisplay>;
