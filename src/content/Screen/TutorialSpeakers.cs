using Talvo.Art;
using Talvo.Art.Figures;
using Talvo.Art.Figures.Agents;
using Talvo.Content.Building;

namespace Talvo.Content.Screen;

/// <summary>The busts of the three people who speak in the tutorials, in the order of their speaker numbers.</summary>
internal sealed class TutorialSpeakers : IContentProvider
{
    private static readonly AgentLook ChiefLook = new()
    {
        Suit = Color.Hex("D8283E"),
        SuitDark = Color.Hex("8E1830"),
        Skin = Color.Hex("B9774E"),
        Hair = Color.Hex("EEF0FA"),
        Hairdo = Hairdo.Bob,
        Signal = Color.Hex("FFCB3A"),
        Lips = Color.Hex("A01E3C"),
        Physique = Physique.Slender,
    };

    private static readonly AgentLook RecruitLook = new()
    {
        Suit = Color.Hex("2E8A5C"),
        SuitDark = Color.Hex("1A5A3C"),
        Hair = Color.Hex("F2C44A"),
        Hairdo = Hairdo.Spiked,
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
        Signal = Color.Hex("8A4CE0"),
    };

    public Sprite Chief { get; private set; } = null!;

    public Sprite Recruit { get; private set; } = null!;

    public Sprite Quartermaster { get; private set; } = null!;

    public async Task AddTo(ContentBuilder content)
    {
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
