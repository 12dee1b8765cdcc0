/*
 * Binds a small service and attaches five listeners to an event, then hands one lookup and one
 * raise to RepeatedCall as the calls to measure.
 */
using Korvat.Core;

namespace Benchmarks;

/// <summary>Measures the most frequent framework calls. Neither may allocate.</summary>
internal sealed class FrameworkHotPaths : IBenchmark
{
    /// <summary>
    /// Gives the listeners something to do: each adds the raised value.
    /// </summary>
    private int _received;

    public IEnumerable<Measurement> Measure()
    {
        ServiceLocator.Bind<Radio>(BindType.Immediate);
        var message = new Dispatch<int>();
        for (var i = 0; i < 5; i++)
            message.AddListener(this, value => _received += value);

        return
        [
            .. RepeatedCall.Measure("Finding a service", () => ServiceLocator.Find<IRadio>()),
            .. RepeatedCall.Measure("An event with 5 listeners", () => message.Raise(1)),
        ];
    }

    private interface IRadio : IService;

    private sealed class Radio : IRadio
    {
        public void Initialize() { }
    }
}
