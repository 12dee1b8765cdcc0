/*
 * Builds the street models that lead into, through and out of the vaults. Each public method works
 * on a new LagoonStreet and returns what Bake gives. BuildVaults and BuildExit both start from
 * BeginVaults; the exit only adds the end of the tunnel before baking.
 */
using Talvo.Art.Lagoon.Buildings;
using Talvo.Art.Lagoon.Props;
using Talvo.Art.Modelling;
using Talvo.Art.Streets;

namespace Talvo.Art.Lagoon.Roads;

/// <summary>Roads that lead into and through the vaults of a palace.</summary>
public static class Passage
{
    private const float PortalFrom = RoadLayout.TunnelFrom;
    private const float CanalTo = 20;

    /// <summary>The entrance to the vaults.</summary>
    public static StreetModel BuildPortal()
    {
        // The kerb ends at this x and the paving starts here, so the two meet without overlap.
        const float squareLeft = LagoonStreet.QuayEdge + LagoonStreet.KerbWidth;
        var street = new LagoonStreet("Portal", seed: 113);
        street.AddRoad();
        street.AddPavement(0, PortalFrom);
        street.AddLeftHouses(0, PortalFrom);
        street.AddQuay(0, PortalFrom);
        street.AddCanal(0, CanalTo);
        street.AddFarBank(0, CanalTo + 1);
        street.AddCanalEnd(CanalTo);
        // The far bank stops at z 21, one past the canal's end, and this row takes over there. Its
        // length subtracts the same 21 from PortalFrom, so it ends at the portal.
        street.AddRow(Pose.Mirrored * Pose.At(LagoonStreet.FarBank, 0, CanalTo + 1), PortalFrom - CanalTo - 1, 10, 11.5f);
        street.AddKerb(LagoonStreet.QuayEdge, squareLeft, CanalTo, PortalFrom);
        street.AddPaving(squareLeft, LagoonStreet.FarBank, CanalTo, PortalFrom);
        street.AddStep(LagoonStreet.QuayEdge, LagoonStreet.FarBank, CanalTo);
        street.Put(Portal.Build(), 0, 0, PortalFrom);
        street.AddVault(Vault.Gallery, PortalFrom, LagoonStreet.End);
        street.AddMooring([(5, 0), (14, 1)]);
        street.AddLamps(10, 24);
        street.AddAwning(0, 8);
        street.AddAwning(1, 19);
        foreach (var (x, z) in ((float, float)[])[(-3.72f, 5), (-3.72f, 14), (-3.72f, 28), (4.2f, 28), (6.4f, 28)])
            street.PutPlantPot(x, z);
        street.PutTree(7.4f, 25.5f);
        street.AddPennants(12, 7.4f);
        return street.Bake();
    }

    public static StreetModel BuildVaults() => BeginVaults("Vaults").Bake();

    public static StreetModel BuildExit()
    {
        var street = BeginVaults("VaultsExit");
        street.EndTunnel();
        return street.Bake();
    }

    /// <summary>Vaults with barrels along the walls.</summary>
    public static StreetModel BuildCellars()
    {
        var street = new LagoonStreet("Cellars", seed: 131);
        street.AddRoad();
        street.AddVault(Vault.Cellar, 0, LagoonStreet.End);
        // Barrels stand at z 4, 11.5, 19 and so on below End. Barrels.Build receives street.Random
        // before Next(2) picks the wall, so a change in how many numbers it draws can also change
        // the sides.
        for (var z = 4f; z < LagoonStreet.End; z += 7.5f)
            street.PutDetail(Barrels.Build(street.Random), Pose.At(street.Random.Next(2) == 0 ? -2.95f : 2.95f, 0, z));
        return street.Bake();
    }

    /// <summary>
    /// The caller must still bake the street, after adding whatever else it needs.
    /// </summary>
    private static LagoonStreet BeginVaults(string name)
    {
        var street = new LagoonStreet(name, seed: 127);
        street.AddRoad();
        street.AddVault(Vault.Gallery, 0, LagoonStreet.End);
        return street;
    }
}
