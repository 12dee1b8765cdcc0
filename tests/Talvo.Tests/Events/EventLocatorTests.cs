/*
 * Checks that a restart of the app discards the shared event groups together with their listeners,
 * both plain and asynchronous.
 */
using Talvo.Events;

namespace Talvo.Tests.Events;

public class EventLocatorTests
{
    [Fact]
    public void A_restart_removes_the_listeners_of_all_event_groups()
    {
        var calls = 0;
        var before = EventLocator.Find<UserEvents>();
        before.SelectedIconChanged.AddListener((_, _) => calls++);
        before.InventoryItemsBought.AddListener(_ =>
        {
            calls++;
            return Task.CompletedTask;
        });
        Assert.Same(before, EventLocator.Find<UserEvents>());

        GameService.OnWillRestartApp.Raise();

        var after = EventLocator.Find<UserEvents>();
        Assert.NotSame(before, after);
        // The old group is raised too, because code may still hold a reference to it; its
        // listeners have to be gone as well.
        foreach (var hub in new[] { before, after })
        {
            hub.SelectedIconChanged.Raise(1, 2);
            Assert.True(hub.InventoryItemsBought.RaiseAsync(new()).IsCompletedSuccessfully);
        }
        Assert.Equal(0, calls);
    }
}
