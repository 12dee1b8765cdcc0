using Stage;

namespace Talvo.Rendering;

/// <summary>The two paint colours of a vehicle.</summary>
[Authored]
public sealed class TrafficCarColor
{
    public Color color1;
    public Color color2;
}
