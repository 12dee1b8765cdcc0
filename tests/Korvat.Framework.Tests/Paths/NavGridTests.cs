/*
 * Checks path finding on small text maps, the division of units into cells, and the order kept by
 * the priority queue. In a map, slashes separate the rows, # is a blocked cell, and E marks the
 * goal in the first row.
 */
using Korvat.Model;

namespace Korvat.Tests;

public class NavGridTests
{
    [Theory]
    [InlineData("S.E", "0,0 1,0 2,0")]
    [InlineData("S", "0,0")]
    [InlineData("S#E", null)]
    [InlineData("S#E/...", "0,0 1,1 2,0")]
    [InlineData("S##E/.#../....", "0,0 0,1 1,2 2,1 3,0")]
    public void The_shortest_path_avoids_blocked_cells(string map, string? expected)
    {
        var rows = map.Split('/');
        var grid = new NavGrid(rows[0].Length, rows.Length, subdivisions: 1);
        for (var y = 0; y < rows.Length; y++)
        for (var x = 0; x < rows[y].Length; x++)
            grid.Set(x, y, rows[y][x] == '#');

        // A map without E gives index -1, which is raised to 0, so the goal is the start and the
        // path is a single point.
        var path = grid.FindPath(0, 0, Math.Max(0, rows[0].IndexOf('E')), 0);

        Assert.Equal(expected, path is null ? null : string.Join(' ', path.Select(point => $"{point.Item1},{point.Item2}")));
    }

    [Fact]
    public void Subdivisions_split_each_unit_into_cells()
    {
        var grid = new NavGrid(2, 1, subdivisions: 2);
        // Cells are half a unit wide, so this blocks x from 1.5 up to 2: 1.9 is blocked, 1.4 is
        // not, and 2 is out of bounds.
        grid.Set(1.6f, 0.2f, true);

        Assert.True(grid.Get(1.9f, 0.4f));
        Assert.False(grid.Get(1.4f, 0.4f));
        Assert.False(grid.IsInBounds(2, 0));
        Assert.Throws<IndexOutOfRangeException>(() => grid.Get(2, 0));
        Assert.Null(grid.FindPath(0, 0, 5, 0));
        Assert.Equal([0.25f, 0.875f], grid.FindPath(0.25f, 0, 0.5f, 0)!.Select(point => point.Item1));
    }

    [Fact]
    public void Values_of_one_priority_keep_their_order()
    {
        var queue = new Korvat.Model.PriorityQueue<int, string>();
        queue.Enqueue("c", 2);
        queue.Enqueue("a", 1);
        queue.Enqueue("d", 2);
        queue.Enqueue("b", 3);
        // Moves b from priority 3 to 1, where it queues behind a, which was there first.
        queue.Replace("b", 3, 1);

        Assert.Equal("a, b, c, d, ", queue.ToString());
        Assert.Equal("a", queue.Peek());
        Assert.Equal(["a", "b", "c", "d"], Enumerable.Range(0, 4).Select(_ => queue.Dequeue()));
        Assert.True(queue.IsEmpty);
    }
}
