namespace Korvat.Definitions;

public enum eSocialNetwork
{
    Editor = 0,
    Facebook = 1,
    Twitter = 2,
}
