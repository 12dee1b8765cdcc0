namespace Talvo.Definitions;

/// <summary>What holds when the server sends no such option.</summary>
public static class GlobalOptionDefaultValues
{
    public const int DEFAULT_GROUP_SIZE = 200;
}
