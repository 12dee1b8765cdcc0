namespace Stage;

/// <summary>Randomness for what is only seen or heard. Drawing from it does not change a seeded run, unlike <see cref="SharedRandom"/>.</summary>
public static class CosmeticRandom
{
    public static Random Generator => Random.Shared;
}
