using Talvo.Art;
using Talvo.Art.Figures.Agents;
using Talvo.Definitions;

namespace Talvo.Content.Agents;

/// <summary>All agents and their outfits. From behind they differ in hair, suit and signal colour.</summary>
internal static class AgentRoster
{
    private static readonly Color Copper = Color.Hex("D9541E");
    private static readonly Color Lipstick = Color.Hex("C92F48");

    public static IReadOnlyList<(CharacterSkinType Type, GadgetType Gadget, AgentLook Look)> All { get; } =
    [
        (CharacterSkinType.Rennik1, GadgetType.Vacuum_01, new()),
        (
            CharacterSkinType.Dravel1,
            GadgetType.FlameThrowerUmbrella_01,
            new()
            {
                Suit = Color.Hex("5B6890"),
                SuitDark = Color.Hex("3A4468"),
                Trousers = Color.Hex("4A5578"),
                Skin = Color.Hex("E9B08E"),
                Hair = Color.Hex("E4E8F4"),
                Hairdo = Hairdo.Parted,
                Shoes = Color.Hex("2A2438"),
                Signal = Color.Hex("17C3A4"),
                Cell = Color.Hex("FFB13D"),
            }
        ),
        (
            CharacterSkinType.Yarla1,
            GadgetType.FreezeGun_01,
            new()
            {
                Suit = Color.Hex("2F2748"),
                SuitDark = Color.Hex("191430"),
                Trousers = Color.Hex("251F3C"),
                Skin = Color.Hex("F6C3A0"),
                Hair = Copper,
                Hairdo = Hairdo.Ponytail,
                Shoes = Color.Hex("1C1730"),
                Signal = Color.Hex("FF4F9A"),
                Cell = Color.Hex("A8D4FF"),
                Lips = Lipstick,
                Physique = Physique.Slender,
            }
        ),
        (
            CharacterSkinType.Rennik2,
            GadgetType.Jetpack_01,
            new()
            {
                Suit = Color.Hex("9E2A3E"),
                SuitDark = Color.Hex("661A2C"),
                Trousers = Color.Hex("2F3A5C"),
                Hairdo = Hairdo.Spiked,
                Signal = Color.Hex("FFD23F"),
                Cell = Color.Hex("B8FF5C"),
                HasRockets = true,
            }
        ),
        (
            CharacterSkinType.Yarla2,
            GadgetType.Glide_01,
            new()
            {
                Suit = Color.Hex("6636A4"),
                SuitDark = Color.Hex("422074"),
                Trousers = Color.Hex("4C2A82"),
                Skin = Color.Hex("F6C3A0"),
                Hair = Copper,
                Hairdo = Hairdo.Bob,
                Shoes = Color.Hex("2C1A50"),
                Signal = Color.Hex("3CE0B0"),
                Cell = Color.Hex("FF8AE2"),
                Lips = Lipstick,
                Physique = Physique.Slender,
            }
        ),
    ];
}
