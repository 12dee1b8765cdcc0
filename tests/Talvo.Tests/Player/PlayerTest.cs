/*
 * Sets up the services that player code looks up through ServiceLocator, so that tests can work on
 * a real inventory without a network. The constructor merges a test's own tables into the default
 * balance, loads it, binds the services and only then creates and initializes the inventory.
 * Dispose empties the static registries for events and services, which would otherwise carry state
 * into the next test.
 */
using Korvat.Client.Network;
using Korvat.Core;
using Korvat.Localization;
using Talvo.Balance;
using Talvo.Data;
using Talvo.Definitions;
using Talvo.Events;
using Talvo.Player;
using static Talvo.Testing.BalanceDocuments;

namespace Talvo.Tests.Player;

/// <summary>
/// Base class for tests of player data. The balance has two agents, the first with a gadget, a vehicle and a passive ability; the server
/// records requests.
/// </summary>
public abstract class PlayerTest : CatalogTest
{
    /// <summary>
    /// Ids have the form kind.subkind.type.subid, and "ref" ties a row to its owner, such as an
    /// upgrade to its gadget. Tests rely on details here: the skill rows are out of order, the
    /// skill of the second agent refers to a kind that has no table, and the prices decide what the
    /// badge counts. Tables with nothing but a kind are present and empty.
    /// </summary>
    private const string Rows = """
        {"Ability": {"kind": 11, "prototypes": [{"id": 11.1.1.2}, {"id": 11.2.1.1}, {"id": 11.2.1.3}, {"id": 11.2.1.4}, {"id": 11.3.1.1}]},
         "Currency": {"kind": 12, "prototypes": [
            {"id": 12.1.1.1}, {"id": 12.1.1.2}, {"id": 12.3.1.1}, {"id": 12.4.1.1}, {"id": 12.7.1.1}, {"id": 12.10.1.1}, {"id": 12.10.1.2}]},
         "General": {"kind": 27, "prototypes": [{"id": 27.1.1.2, "ref": 3.1.1.1}]},
         "CharacterSkin": {"kind": 3, "prototypes": [{"id": 3.1.1.1}, {"id": 3.1.1.2}]},
         "CharacterSkinVariant": {"kind": 36, "prototypes": [{"id": 36.1.1.1, "ref": 3.1.1.1}, {"id": 36.1.1.2, "ref": 3.1.1.1}]},
         "CharacterSkinLevel": {"kind": 19, "prototypes": [
            {"id": 19.1.1.1, "ref": 3.1.1.1, "refprice1types": [12.1.1.2], "price1values": [100]},
            {"id": 19.1.1.2, "ref": 3.1.1.1, "refprice1types": [12.1.1.2], "price1values": [200]},
            {"id": 19.1.1.3, "ref": 3.1.1.1, "refprice1types": [12.1.1.2], "price1values": [300]},
            {"id": 19.1.2.1, "ref": 3.1.1.2, "refprice1types": [12.1.1.1], "price1values": [5]}]},
         "CharacterSkinAbility": {"kind": 15, "prototypes": [
            {"id": 15.1.1.3, "ref": 3.1.1.1, "refability": 1.1.1.1}, {"id": 15.1.1.1, "ref": 3.1.1.1, "refability": 9.1.1.1},
            {"id": 15.1.1.2, "ref": 3.1.1.1, "refability": 6.1.1.1}, {"id": 15.1.2.1, "ref": 3.1.1.2, "refability": 34.1.1.1}]},
         "GadgetSkin": {"kind": 9, "prototypes": [
            {"id": 9.1.1.1, "defaulttime": 5, "defaultcooldowntime": 20, "refupgradeableability": 11.2.1.1}]},
         "GadgetSkinUpgrade": {"kind": 10, "prototypes": [
            {"id": 10.1.1.1, "ref": 9.1.1.1},
            {"id": 10.1.1.2, "ref": 9.1.1.1, "upgradelevel": 1, "abilityvalue": 0.3, "refprice1types": [12.1.1.2], "price1values": [50]},
            {"id": 10.1.1.3, "ref": 9.1.1.1, "upgradelevel": 2, "abilityvalue": 0.1, "refprice1types": [12.1.1.2], "price1values": [60]}]},
         "VehicleSkin": {"kind": 6, "prototypes": [
            {"id": 6.1.1.1, "defaulttime": 10, "refability": 11.1.1.2, "abilityvalue": 7, "refupgradeableability": 11.3.1.1}]},
         "VehicleSkinUpgrade": {"kind": 7, "prototypes": [{"id": 7.1.1.1, "ref": 6.1.1.1}]},
         "PassiveAbility": {"kind": 1, "prototypes": [
            {"id": 1.1.1.1, "defaultvalue": 2, "refupgradeableability": 11.1.1.2, "refabilityref": 12.1.1.2}]},
         "PassiveAbilityUpgrade": {"kind": 2, "prototypes": [{"id": 2.1.1.1, "ref": 1.1.1.1, "abilityvalue": 3}]},
         "XPSystem": {"kind": 45, "prototypes": [{"id": 45.1.1.1, "xplevel": 1}, {"id": 45.1.1.2, "xplevel": 2, "xp": 100}]},
         "DailyTask": {"kind": 51}, "DailyTaskSettings": {"kind": 53}, "DailyTaskReward": {"kind": 52}, "Achievement": {"kind": 42},
         "Environment": {"kind": 22}, "PigeonSkin": {"kind": 37}, "MysteryBox": {"kind": 32}, "Bundle": {"kind": 16}, "CollectionMaterial": {"kind": 8}}
        """;

    /// <summary>
    /// ScriptedServer is internal, so a plain protected field in this public class would not
    /// compile; private protected limits it to derived classes in this assembly.
    /// </summary>
    private protected readonly ScriptedServer Server = new();

    /// <param name="rows">Balance tables that add to or replace the defaults.</param>
    /// <param name="catalogs">Catalogs that add to or replace the vehicle catalogs.</param>
    protected PlayerTest(string rows = "{}", params DataAsset[] catalogs)
        : base([
            .. catalogs,
            new VehicleDataBase
            {
                Entries =
                [
                    new()
                    {
                        // The id matches the vehicle row of the balance. The class set here leads
                        // to Venice through the second catalog, which is how a vehicle's
                        // description gets its environment.
                        UniqueID = Id("6.1.1.1"),
                        Type = (VehicleType)Id("6.1.1.1"),
                        Class = VehicleClassType.Car,
                    },
                ],
            },
            new VehicleClassDataBase { Entries = [new() { Class = VehicleClassType.Car, Environment = GameEnvironmentType.Venice }] },
        ])
    {
        // The defaults are parsed anew for each test, so changing the document can't affect
        // another one. A table with the same name is replaced as a whole; its rows are not merged.
        var document = Read(Rows);
        foreach (var (name, table) in Read(rows))
            document[name] = table;
        // The balance has to be loaded before the inventory is initialized, since the inventory
        // creates its agents and gadgets from these rows.
        Balance.InitBalance(document);
        ServiceLocator.Bind(Balance);
        ServiceLocator.Bind(Texts);
        ServiceLocator.Bind(Server);
        ServiceLocator.Bind<HttpService>(BindType.Lazy);
        // The constructor takes no services as arguments, so they are bound before this point.
        Inventory = new();
        Inventory.Init();
    }

    protected BalanceService Balance { get; } = new();
    protected LocalizationService Texts { get; } = new();
    protected UserInventory Inventory { get; }
    /// <summary>
    /// Looks the agent up on each access, so a test sees the item that the inventory holds at that
    /// moment. It fails if the balance has no such agent.
    /// </summary>
    protected CharacterSkin Agent => Inventory.GetCharaterSkin(Id("3.1.1.1"))!;

    public override void Dispose()
    {
        // The test's own registries are emptied before the base class cleans up. A derived class
        // that overrides this must call it, or its listeners and services stay registered.
        EventLocator.Destroy();
        ServiceLocator.Flush();
        base.Dispose();
    }
}
