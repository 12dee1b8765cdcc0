using System.Text;
using Korvat.Security;
using Talvo.Balance;
using Talvo.Balance.Utils;

namespace Talvo.Server.Downloads;

/// <summary>One week's balance: the encrypted file that the client downloads, and the parsed tables for the server's rules.</summary>
internal sealed class ServedBalance
{
    private readonly JObject _authored;

    /// <param name="firstRegistration">Registration time of the first player, or null if there is none yet.</param>
    private ServedBalance(JObject authored, int week, DateTime? firstRegistration)
    {
        _authored = authored;
        Week = week;
        var document = new JObject(authored, deepCopy: true);
        LiveCalendar.SetDates(document, week, firstWeek: firstRegistration is { } time ? LiveCalendar.WeekOf(time) : week);
        Rows.InitBalance(document);
        var text = document.ToJson();
        Version = ContentVersion.Of(Encoding.UTF8.GetBytes(text));
        FilePath = BalanceUtils.GenerateBalanceFilePath(ServerDefinitions.BALANCE_FOLDER, 1, "balance", Version);
        Content = new CryptoService().EncryptStringAESToBytes(text);
    }

    public BalanceService Rows { get; } = new();
    public int Week { get; }
    public int Version { get; }
    public string FilePath { get; }
    public byte[] Content { get; }

    /// <inheritdoc cref="ServedBalance(JObject, int, DateTime?)"/>
    public static ServedBalance Read(ServerOptions options, DateTime? firstRegistration)
    {
        var (secret, salt) = CryptoSettings.Load(Path.Combine(options.DataFolder, CryptoSettings.FileName));
        new CryptoService().Init(salt, secret);
        var document = JsonParser.ParseObject(File.ReadAllText(Path.Combine(options.PackedFolder, "balance.json")));
        return new(document, LiveCalendar.WeekOf(options.Clock.GetUtcNow().UtcDateTime), firstRegistration);
    }

    /// <inheritdoc cref="ServedBalance(JObject, int, DateTime?)"/>
    public ServedBalance ForWeek(int week, DateTime? firstRegistration) => new(_authored, week, firstRegistration);
}
