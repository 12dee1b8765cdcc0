namespace Korvat.Core;

/// <summary>Build platforms. The numeric values are sent to the server.</summary>
public enum Platform
{
    Common = 1,
    Android = 2,
    IOS = 3,
    Windows = 4,
    OSX = 5,
}
