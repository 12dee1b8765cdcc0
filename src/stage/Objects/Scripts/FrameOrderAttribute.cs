namespace Stage;

/// <summary>Sets a script's execution order: within each step of a frame, lower orders run first. The default is 0.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class FrameOrderAttribute(int order) : Attribute
{
    public int Order { get; } = order;
}
