namespace Talvo.Art.Figures.Agents;

/// <summary>
/// An agent's appearance. The signal colour is used for soles, tie and lining; the cell on the back glows in its own colour.
/// </summary>
public sealed record AgentLook
{
    public Color Suit { get; init; } = Color.Hex("2A3D74");
    public Color SuitDark { get; init; } = Color.Hex("182650");
    public Color Trousers { get; init; } = Color.Hex("223362");
    public Color Shirt { get; init; } = Color.Hex("F1F4FF");
    public Color Skin { get; init; } = Color.Hex("F4B88C");
    public Color Hair { get; init; } = Color.Hex("6B3420");
    public Hairdo Hairdo { get; init; } = Hairdo.SweptBack;
    public Color Shoes { get; init; } = Color.Hex("33262C");
    public Color Signal { get; init; } = Color.Hex("FF5A4E");
    public Color Cell { get; init; } = Color.Hex("5CF3FF");
    public Face Face { get; init; } = new();
    public Outfit Outfit { get; init; }

    public Accessories Accessories { get; init; } = Accessories.Sunglasses;
    public Physique Physique { get; init; } = Physique.Broad;
}
