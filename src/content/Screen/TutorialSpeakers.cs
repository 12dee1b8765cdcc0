/*
 * Paints three agent portraits in one batch and turns each into a sprite that tutorial views can
 * show. The static looks are the only input, and AddTo links them to the properties by position
 * alone. Until AddTo has finished, the three sprites are null, so a reader has to await this
 * provider first.
 */
using Talvo.Art;
using Talvo.Art.Figures;
using Talvo.Art.Figures.Agents;
using Talvo.Content.Building;

namespace Talvo.Content.Screen;

/// <summary>The busts of the three people who speak in the tutorials, in the order of their speaker numbers.</summary>
internal sealed class TutorialSpeakers : IContentProvider
{
    /// <summary>
    /// Starts from the Delicate face and replaces only iris, lid and lipstick; the other two looks
    /// build their faces from the defaults of a new one.
    /// </summary>
    private static readonly AgentLook ChiefLook = new()
    {
        Suit = Color.Hex("D8283E"),
        SuitDark = Color.Hex("8E1830"),
        Skin = Color.Hex("B9774E"),
        Hair = Color.Hex("EEF0FA"),
        Hairdo = Hairdo.Bob,
        Signal = Color.Hex("FFCB3A"),
        Face = Face.Delicate with { Iris = Color.Hex("8A5426"), Lid = 0.45f, Lipstick = Color.Hex("A01E3C") },
        Accessories = Accessories.None,
        Physique = Physique.Slender,
    };

    /// <summary>
    /// Skin is not set here, so it keeps the default of AgentLook.
    /// </summary>
    private static readonly AgentLook RecruitLook = new()
    {
        Suit = Color.Hex("2E8A5C"),
        SuitDark = Color.Hex("1A5A3C"),
        Hair = Color.Hex("F2C44A"),
        Hairdo = Hairdo.Spiked,
        Face = new()
        {
            Jaw = 0.1f,
            Chin = 0.04f,
            Mouth = 0.044f,
        },
        Accessories = Accessories.None,
        Signal = Color.Hex("FF8A2E"),
    };

    private static readonly AgentLook QuartermasterLook = new()
    {
        Suit = Color.Hex("EEF2FC"),
        SuitDark = Color.Hex("B4C0E0"),
        Shirt = Color.Hex("7FC4F0"),
        Skin = Color.Hex("D99A68"),
        Hair = Color.Hex("2A2232"),
        Hairdo = Hairdo.Parted,
        Face = new()
        {
            Iris = Color.Hex("8A5426"),
            Nose = 0.023f,
            Mouth = 0.034f,
            Smirk = 0,
            Grin = 0,
        },
        Accessories = Accessories.Moustache,
        Signal = Color.Hex("8A4CE0"),
    };

    public Sprite Chief { get; private set; } = null!;

    public Sprite Recruit { get; private set; } = null!;

    public Sprite Quartermaster { get; private set; } = null!;

    public async Task AddTo(ContentBuilder content)
    {
        // The order of this array decides who gets which bust: index 0 is the chief, 1 the
        // recruit, 2 the quartermaster. Reorder it only together with the assignments below.
        var busts = await content.Make(
            "Painting the tutorial speakers",
            [ChiefLook, RecruitLook, QuartermasterLook],
            AgentFigure.PaintPortrait
        );
        Chief = Portrait.CreateSprite("Speaker chief", busts[0]);
        Recruit = Portrait.CreateSprite("Speaker recruit", busts[1]);
        Quartermaster = Portrait.CreateSprite("Speaker quartermaster", busts[2]);
    }
}
