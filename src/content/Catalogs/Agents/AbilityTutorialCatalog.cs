/*
 * Packs a single entry that maps the skill ID of each taught gadget to its tutorial: two popups
 * and two road segments. AddTo must fetch the balance tables before it calls the base method,
 * because the base method reads Entries, which looks up the skill IDs in those tables.
 */
using Talvo.Balance;
using Talvo.Content.Balance;
using Talvo.Content.Building;
using Talvo.Content.Environments;
using Talvo.Content.Levels;
using Talvo.Data;
using Talvo.Definitions;

namespace Talvo.Content.Catalogs;

/// <summary>
/// The gadget tutorials. The umbrella has none: the tutorial run teaches it, and these roads would be put in front of that run.
/// </summary>
internal sealed class AbilityTutorialCatalog : Catalog<AbilityTutorialDataBase, AbilityTutorialsData>
{
    /// <summary>
    /// The jetpack and the glide suit share scheme and text, but each needs its own row because the
    /// result is keyed by the gadget's skill.
    /// </summary>
    private static readonly (GadgetType Gadget, string Scheme, string Text)[] Tutorials =
    [
        (GadgetType.Vacuum_01, "Vacuum", "AbilityTutorial_Vacuum"),
        (GadgetType.FreezeGun_01, "Freeze gun", "AbilityTutorial_FreezeGun"),
        (GadgetType.Jetpack_01, "Flight", "AbilityTutorial_Flight"),
        (GadgetType.Glide_01, "Flight", "AbilityTutorial_Flight"),
    ];

    private BalanceService _balance = null!;

    protected override AbilityTutorialsData[] Entries =>
        [new() { _abilityTutorials = Tutorials.ToDictionary(row => SkillOf(row.Gadget), row => Tutorial(row.Scheme, row.Text)) }];

    public override async Task AddTo(ContentBuilder content)
    {
        _balance = (await content.Of<BalanceContent>()).Tables;
        await base.AddTo(content);
    }

    /// <summary>The third speaker is the quartermaster.</summary>
    private static TutorialPopupData Bubble(string text) => new() { LocalizationId = text, PopupFace = 3 };

    /// <summary>
    /// Exactly one skill in the balance may reference the gadget: Single throws if there is none or
    /// more than one, which stops the packing of this catalog.
    /// </summary>
    private uint SkillOf(GadgetType gadget) =>
        _balance.CharacterSkinAbilities.Rows.Values.Single(skill => skill.AbilityReference == (uint)gadget).ID;

    private AbilityTutorial Tutorial(string scheme, string text)
    {
        // The same road type selects the segment and forms the scheme's name, so that the scheme
        // is one of that road's own. The briefing segment precedes it in the list.
        var practice = RoadFamilies.GadgetPractice.Type;
        return new()
        {
            _popupData = [Bubble(text), Bubble("AbilityTutorial_Done")],
            _segmentsToAddAtLvlStart =
            [
                SetupParts.Segment(new() { IsOneOfRoadTypes = [RoadFamilies.GadgetBriefing.Type] }),
                SetupParts.Segment(new() { IsOneOfRoadTypes = [practice], IsOneOfSchemes = [Asset(Schemes.NameOf(practice, scheme))] }),
            ],
        };
    }
}
