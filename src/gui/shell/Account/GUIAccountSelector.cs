using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;

namespace Talvo.GUI;

public class GUIAccountSelector : GUIScreen
{
    public DataModel<AccountSelectorFields> Fields = new();
    public DataModel<PlayerProfileAgents> ThisAgents = new();
    public DataModel<PlayerProfileAgents> OtherAgents = new();
}

public class AccountSelectorFields : DataRow
{
    public EventField OnCloseClick = null!;
    public EventField OnChooseOther = null!;
    public EventField OnChooseThis = null!;
    public DataField ThisName = null!;
    public DataField ThisHardCurrency = null!;
    public DataField ThisSoftCurrency = null!;
    public DataField ThisLevel = null!;
    public DataField OtherName = null!;
    public DataField OtherHardCurrency = null!;
    public DataField OtherSoftCurrency = null!;
    public DataField OtherLevel = null!;
}
