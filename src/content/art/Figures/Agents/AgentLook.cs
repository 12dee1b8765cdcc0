using Stage;

namespace Talvo.Art.Figures.Agents;

/// <summary>What tells one agent from another. The signal colour sits on soles, tie and lining, the cell on the back shines in its own.</summary>
public sealed record AgentLook
{
    public Color Suit { get; init; } = Dye.Of(0x2A3D74);
    public Color SuitDark { get; init; } = Dye.Of(0x182650);
    public Color Trousers { get; init; } = Dye.Of(0x223362);
    public Color Shirt { get; init; } = Dye.Of(0xF1F4FF);
    public Color Skin { get; init; } = Dye.Of(0xF4B88C);
    public Color Hair { get; init; } = Dye.Of(0x6B3420);
    public Color Shoes { get; init; } = Dye.Of(0x33262C);
    public Color Signal { get; init; } = Dye.Of(0xFF5A4E);
    public Color Cell { get; init; } = Dye.Of(0x5CF3FF);
}
