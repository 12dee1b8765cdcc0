namespace Korvat.Core;

/// <summary>The platforms that builds are made for; the server knows them by number.</summary>
public enum Platform
{
    Common = 1,
    Android = 2,
    IOS = 3,
    Windows = 4,
    OSX = 5,
}
