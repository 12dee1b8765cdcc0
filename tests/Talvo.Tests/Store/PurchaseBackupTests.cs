/*
 * Checks that saving a paid purchase waits while its file is blocked and succeeds once the file is
 * released, with the saving on a thread of its own and the release on that of the test.
 */
using Talvo.Definitions;
using Talvo.Purchasing;

namespace Talvo.Tests.Store;

public sealed class PurchaseBackupTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("purchases-").FullName;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Theory]
    [InlineData("read")]
    [InlineData("replaced")]
    public async Task A_paid_purchase_is_saved_when_another_program_releases_the_file(string blocked)
    {
        var file = Path.Combine(_folder, "backup_data");
        Action release;
        // FileShare.None keeps others from opening the file until the stream is disposed.
        if (blocked == "read")
            release = new FileStream(file, FileMode.Create, FileAccess.ReadWrite, FileShare.None).Dispose;
        else
        {
            // Only Windows keeps a file in use from being replaced. A folder is never replaced by a file.
            Directory.CreateDirectory(file);
            release = () => Directory.Delete(file);
        }

        Thread? thread = null;
        var saving = Task.Run(() =>
        {
            thread = Thread.CurrentThread;
            new PurchaseBackup(_folder).SavePurchaseData(new() { [ServerFields.PURCHASE_TRANSACTION_ID] = "paid" }, []);
        });
        // A sleeping thread shows that the save has met the blocked file and is waiting, so the
        // release cannot come too early. A save that ends at once also stops the wait.
        SpinWait.SpinUntil(() => saving.IsCompleted || thread?.ThreadState.HasFlag(ThreadState.WaitSleepJoin) == true);
        release();
        // Rethrows whatever made the save fail.
        await saving;

        Assert.Equal("paid", Assert.Single(new PurchaseBackup(_folder).GetSavedPurchases())[ServerFields.PURCHASE_TRANSACTION_ID]);
    }
}
