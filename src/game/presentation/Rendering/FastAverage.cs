/*
 * Stores values in a ring buffer with a running sum, so no call to Add or Avg loops over them.
 */
namespace Talvo.Rendering;

/// <summary>An integer moving average.</summary>
public class FastAverage(int capacity)
{
    private readonly int[] values = new int[Math.Max(1, capacity)];
    private int _next;

    public int Count { get; private set; }
    public int Sum { get; private set; }
    public int Avg => Count > 0 ? Sum / Count : 0;

    public void Add(int value)
    {
        // When full, _next is the oldest value: with capacity 2, adding 4, 6, 9 leaves 15.
        if (Count == values.Length)
            Sum -= values[_next];
        else
            Count++;
        values[_next] = value;
        Sum += value;
        _next = (_next + 1) % values.Length;
    }

    public void Clear() => Count = Sum = _next = 0;
}
