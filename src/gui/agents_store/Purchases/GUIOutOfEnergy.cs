/*
 * Declares the data of the energy popup; OutOfEnergyController fills the two card fields and binds
 * OnOk to closing.
 */
using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;

namespace Talvo.GUI;

public class GUIOutOfEnergy : GUIScreen
{
    public DataModel<OutOfEnergyFields> Fields = new();
}

public class OutOfEnergyFields : DataRow
{
    public EventField OnOk = null!;
    public DataField VideoStoreItem = null!;
    public DataField BundleStoreItem = null!;
}
