namespace Talvo.Definitions;

/// <summary>Defaults for options that the server does not send.</summary>
public static class GlobalOptionDefaultValues
{
    public const int DEFAULT_GROUP_SIZE = 200;
}
