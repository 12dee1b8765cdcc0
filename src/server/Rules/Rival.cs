using Talvo.Balance;
using Talvo.Balance.Data;
using Talvo.Balance.Utils;

namespace Talvo.Server.Rules;

/// <summary>A simulated opponent in an endless event, stable for the duration of the event.</summary>
/// <param name="Id">Lower than any player id.</param>
/// <param name="Strength">The final score as a fraction of the score that is expected of the player.</param>
internal sealed record Rival(int Id, string Name, uint Agent, uint NameTag, uint Icon, double Strength)
{
    private const int Count = 24;
    private const double Best = 1.15;
    private const double Worst = 0.05;
    private const double Jitter = 0.05;

    /// <summary>The share of the final score that a rival has when the event starts; the rest grows linearly.</summary>
    private const double ShareAtStart = 0.8;

    public static IEnumerable<Rival> Of(long player, uint endlessEvent, BalanceService balance)
    {
        var random = new SeededRandom(unchecked((int)(endlessEvent ^ player)));
        var names = RivalNames.All.ToArray();
        random.Shuffle(names);
        uint[] agents = [.. balance.CharacterSkins.Rows.Keys];
        var tags = Currencies(row => row.IsPlayerNameTag());
        var icons = Currencies(row => row.IsPlayerIcon());
        for (var i = 0; i < Count; i++)
        {
            var strength = Best - (Best - Worst) * i / (Count - 1);
            yield return new(
                i + 1,
                names[i],
                agents[random.Next(agents.Length)],
                tags[random.Next(tags.Length)],
                icons[random.Next(icons.Length)],
                strength * (1 - Jitter + 2 * Jitter * random.NextDouble())
            );
        }

        uint[] Currencies(Func<CurrencyData, bool> isWanted) => [.. balance.Currencies.Rows.Values.Where(isWanted).Select(row => row.ID)];
    }

    /// <param name="expectedScore">See <see cref="Players.EndlessState.ExpectedScore"/>.</param>
    /// <param name="progress">The elapsed fraction of the event, from 0 to 1.</param>
    public int GetScore(double expectedScore, double progress) =>
        (int)(Strength * expectedScore * (ShareAtStart + (1 - ShareAtStart) * progress));
}
