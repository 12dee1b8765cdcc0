namespace Talvo.Tutorials;

/// <summary>The order of the tutorials. The values at both ends map to themselves.</summary>
public static class TutorialTypeExtension
{
    public static TutorialType Next(this TutorialType type) =>
        type switch
        {
            TutorialType.None => TutorialType.Ingame,
            TutorialType.Max => type,
            _ => (TutorialType)((ulong)type << 1),
        };

    public static TutorialType Previous(this TutorialType type) => (TutorialType)((ulong)type >> 1);
}
