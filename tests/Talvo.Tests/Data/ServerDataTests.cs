/*
 * Covers data around the server: the environment prefix of preferences, stored secrets, daily deal
 * times, balance file paths and environment descriptions. Tests that need services bind them in
 * the ServiceLocator, and those that need files use a temporary folder. Dispose clears both after
 * each test.
 */
using Korvat.Client.Network;
using Korvat.Core;
using Korvat.Json;
using Talvo.Balance.Utils;
using Talvo.Data;
using Talvo.Definitions;
using Talvo.Model;
using Talvo.Tests.Player;

namespace Talvo.Tests.Data;

public sealed class ServerDataTests : IDisposable
{
    private readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory();

    public void Dispose()
    {
        // The locator is static, so bindings left behind would reach the next test.
        ServiceLocator.Flush();
        _folder.Delete(recursive: true);
    }

    [Fact]
    public void Preferences_belong_to_the_environment_that_the_game_started_with()
    {
        Start(EnvironmentType.PRODUCTION);
        Assert.Equal("PRODUCTION_Login_GUID", EnvironmentPrefixGenerator.AddEnvironmentPrefix("Login_GUID"));

        // The prefix is fixed once it has been read. Changing it along with the environment would
        // hide the preferences stored under the old one.
        ServiceLocator.Get<ClientInfoService>().SetEnvironmentType(EnvironmentType.DEV);
        Assert.Equal("PRODUCTION", EnvironmentPrefixGenerator.EnvironmentName);

        // Flushing the services is what lets the next start choose a new prefix.
        ServiceLocator.Flush();
        Start(EnvironmentType.TEST);
        Assert.Equal("TEST", EnvironmentPrefixGenerator.EnvironmentName);

        static void Start(EnvironmentType environment)
        {
            ServiceLocator.Bind(new ScriptedServer());
            ServiceLocator.Bind<HttpService>(BindType.Lazy);
            ServiceLocator.Bind<ClientInfoService>(info => info.SetEnvironmentType(environment));
        }
    }

    [Fact]
    public void Secrets_are_created_once_and_readable_only_by_their_owner()
    {
        var file = Path.Combine(_folder.FullName, "secrets");

        // The first call creates the file and the second reads it, so equal values prove that they
        // were stored.
        var made = CryptoSettings.Load(file);
        var loaded = CryptoSettings.Load(file);

        Assert.Equal((made.SharedSecret, 38), (loaded.SharedSecret, loaded.Salt.Length));
        Assert.Equal(made.Salt, loaded.Salt);
        Assert.Matches("^[A-Za-z0-9_]{36}$", made.SharedSecret);
        // Another file gets its own secret, so the value is generated and not a constant.
        Assert.NotEqual(made.SharedSecret, CryptoSettings.Load(file + "2").SharedSecret);
        // Unix file modes are not supported on Windows.
        if (!OperatingSystem.IsWindows())
            Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(file));

        // Unreadable content leads to new secrets, but the old text is kept in a file next to it.
        File.WriteAllText(file, "half of it");
        Assert.NotEqual(made.SharedSecret, CryptoSettings.Load(file).SharedSecret);
        Assert.Equal("half of it", File.ReadAllText(Assert.Single(_folder.GetFiles("secrets.damaged-*")).FullName));

        // A folder in place of the file can be neither read nor overwritten as a file, yet the
        // caller still gets a secret of full length.
        File.Delete(file);
        Directory.CreateDirectory(file);
        Assert.Equal(36, CryptoSettings.Load(file).SharedSecret.Length);
    }

    /// <summary>
    /// The counts fit (hour - start) / period + 1 in whole numbers, with 1 for a period of 0. Hour
    /// 23 with period 6 gives 3 + 1 = 4, hour 5 with start 10 gives 0 + 1 = 1, and 18 with start 20
    /// and period -1 gives 2 + 1 = 3.
    /// </summary>
    [Theory]
    [InlineData(6, 0, 5, 1)]
    [InlineData(6, 0, 23, 4)]
    [InlineData(6, 10, 5, 1)]
    [InlineData(0, 0, 13, 1)]
    [InlineData(-1, 20, 18, 3)]
    public void A_slot_changes_its_deal_by_the_hour(int period, int start, int hour, int expected) =>
        Assert.Equal(expected, DailyDealUtils.GetDailyDealUpdateCount(period, start, new DateTime(2025, 1, 1, hour, 59, 0)));

    [Fact]
    public void The_first_deal_of_a_day_lasts_until_a_period_after_the_reset_time()
    {
        var slot = new DailyDealSlot(Number: 1, ResetPeriod: 12, ResetTime: 6, IsFree: true);

        // The reset time 6 plus the period 12 makes 18. The hours before 6 belong to the first
        // deal too, and the last window is cut off at 24.
        Assert.Equal([(1, 0, 18), (2, 18, 24)], slot.Windows);
    }

    [Fact]
    public void Balance_file_paths_follow_the_naming_scheme()
    {
        Assert.Equal("3/Balances/balance_12.bal", BalanceUtils.GenerateBalanceFilePath("Balances", 3, "balance", 12));
        // A backup lies one folder deeper, named after the balance, and takes its version as text.
        Assert.Equal(
            "3/Balances/balance/balance_12_BACKUP.bal",
            BalanceUtils.GenerateBalanceBackupFileName("Balances", 3, "balance", "12")
        );
        Assert.Equal("3/ABTest/ABTest_.bal", BalanceUtils.GenerateAbTestBalanceFilePath(3, "ABTest"));
    }

    [Fact]
    public void Environments_name_their_type_by_number_or_text_and_sort_by_version()
    {
        EnvironmentData[] environments =
        [
            Read("""{"version": 2, "environmentType": "INTTEST"}"""),
            Read("""{"version": 7, "environmentType": 3}"""),
            Read("""{"version": 5, "environmentType": "prod"}"""),
        ];

        // The natural order of environments puts the highest version first.
        Assert.Equal([7, 5, 2], environments.Order().Select(environment => environment.Version));
        // Text is matched by exact short codes: INTTEST is known, but prod in small letters gives
        // NONE. The number 3 is taken as the enum value.
        Assert.Equal(
            [EnvironmentType.INTERNAL_TEST, EnvironmentType.PRODUCTION, EnvironmentType.NONE],
            environments.Select(environment => environment.EnvironmentType)
        );

        static EnvironmentData Read(string json) => new(JsonParser.ParseObject(json));
    }
}
