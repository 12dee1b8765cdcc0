namespace Talvo.Testing;

/// <summary>Lets a test have a short form for ./test and a long one for ./soak.</summary>
public static class Soak
{
    /// <summary>The number of rounds that ./soak asks for, or the default.</summary>
    public static int Rounds(int byDefault) =>
        Environment.GetEnvironmentVariable("SOAK_ROUNDS") is { } rounds ? int.Parse(rounds) : byDefault;
}
