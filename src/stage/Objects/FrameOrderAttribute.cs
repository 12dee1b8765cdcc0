namespace Stage;

/// <summary>Scripts of a lower order get their calls first within a step; without it the order is 0.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class FrameOrderAttribute(int order) : Attribute
{
    public int Order { get; } = order;
}
