/*
 * Lists the agents from which the game's content is built: a skin type, the gadget the agent
 * carries, and the look that its meshes and portraits are made from. The list is data only and is
 * built once, when the class is initialised. AgentTemplates goes through it to make a runner, a
 * menu figure and two portraits per entry, and pairs its results with the entries by position. The
 * order therefore matters: the first entry supplies the mesh of the preview runner, and
 * AgentScenes places each menu figure by its index.
 */
using Talvo.Art;
using Talvo.Art.Figures.Agents;
using Talvo.Definitions;

namespace Talvo.Content.Agents;

/// <summary>All agents and their outfits. From behind they differ in hair, suit and signal colour.</summary>
internal static class AgentRoster
{
    /// <summary>
    /// Hair colour shared by Yarla1 and Yarla2, so that both outfits keep the same hair. It has to
    /// stay above All: static initialisers run in the order of the text, and All would otherwise
    /// read this field before it is set.
    /// </summary>
    private static readonly Color Copper = Color.Hex("D9541E");

    /// <summary>
    /// A type may occur only once, because AgentTemplates.MeshOf looks it up with Single, which
    /// throws on a second match, and because the templates are named after it. What an entry
    /// doesn't set keeps the default of AgentLook: Rennik1 takes the whole default look, and
    /// Rennik2 gets the default skin and hair colours. Faces work alike: new() starts from the
    /// defaults of Face, whereas Yarla2 changes some values of Face.Delicate.
    /// </summary>
    public static IReadOnlyList<(CharacterSkinType Type, GadgetType Gadget, AgentLook Look)> All { get; } =
    [
        (CharacterSkinType.Rennik1, GadgetType.Vacuum_01, new()),
        (
            CharacterSkinType.Dravel1,
            GadgetType.FlameThrowerUmbrella_01,
            new()
            {
                Suit = Color.Hex("515B7E"),
                SuitDark = Color.Hex("272C48"),
                Trousers = Color.Hex("3A4162"),
                Skin = Color.Hex("E9B08E"),
                Hair = Color.Hex("E4E8F4"),
                Hairdo = Hairdo.Whiskers,
                Outfit = Outfit.DinnerSuit,
                Accessories = Accessories.BowlerHat | Accessories.Monocle | Accessories.Moustache,
                Physique = Physique.Stout,
                Face = new()
                {
                    Jaw = 0.124f,
                    Chin = 0.050f,
                    Cheeks = 0.046f,
                    Nose = 0.025f,
                    Iris = Color.Hex("5F8FB8"),
                    Lid = 0.35f,
                    Frown = -0.002f,
                    BrowRaise = 0.007f,
                    EyeSlant = -0.002f,
                    Brow = 0.0135f,
                    Mouth = 0.034f,
                    Smile = 0.012f,
                    Smirk = 0,
                    Grin = 0,
                },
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
                Outfit = Outfit.Catsuit,
                Accessories = Accessories.Mask,
                Face = Face.Delicate,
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
                Shirt = Color.Hex("FFF0D4"),
                Shoes = Color.Hex("5A3424"),
                Outfit = Outfit.FlightJacket,
                Accessories = Accessories.Goggles | Accessories.Rockets,
                Face = new()
                {
                    Lid = 0.25f,
                    BrowRaise = 0.005f,
                    Mouth = 0.058f,
                    Smile = 0.020f,
                    Smirk = 0.006f,
                    Grin = 0.028f,
                },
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
                Outfit = Outfit.Catsuit,
                Accessories = Accessories.Headset,
                Face = Face.Delicate with { Lid = 0.3f, BrowRaise = 0.002f, Mouth = 0.038f, Smile = 0.012f, Smirk = 0, Grin = 0.009f },
                Physique = Physique.Slender,
            }
        ),
    ];
}
