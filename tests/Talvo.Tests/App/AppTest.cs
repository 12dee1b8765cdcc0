/*
 * Prepares the services that the player tests need, on top of what PlayerTest sets up. The
 * constructor binds them all before a test body runs, and tests fetch them through Service. Server
 * responses are scripted, and RecordingGui takes the place of the real GUI: it answers every
 * dialog at once, so that no test waits for input. Receive feeds an arbitrary response to the
 * services as if the server had sent it.
 */
using System.Net;
using Korvat.Analytics;
using Korvat.Client.Network;
using Korvat.Core;
using Korvat.MicroTransaction;
using Korvat.Security;
using Talvo.Balance.Data;
using Talvo.Definitions;
using Talvo.GUI;
using Talvo.Tests.Player;

namespace Talvo.Tests.App;

/// <summary>Base class for tests of the player services: binds them with a scripted server and a GUI that records messages.</summary>
public abstract class AppTest : PlayerTest
{
    /// <summary>
    /// Not plain protected, because RecordingGui is internal and a field may not be more accessible
    /// than its type.
    /// </summary>
    private protected readonly RecordingGui Gui = new();

    /// <inheritdoc cref="PlayerTest(string, DataAsset[])"/>
    protected AppTest(string rows = "{}", params DataAsset[] catalogs)
        : base(rows, catalogs)
    {
        ServiceLocator.Bind<CryptoService>(crypto => crypto.Init([1, 2, 3, 4, 5, 6, 7, 8], "secret"));
        ServiceLocator.Bind<FrameScheduler>(BindType.Immediate);
        // AccountTests stores a login under a key that starts with the name of this environment,
        // so the two have to change together.
        ServiceLocator.Bind<ClientInfoService>(client => client.SetEnvironmentType(EnvironmentType.PRODUCTION));
        ServiceLocator.Bind<AnalyticsService>(BindType.Lazy);
        ServiceLocator.Bind(new MicroTransactionService());
        // Bound under its base type, so that services asking for the GUI get this recorder.
        ServiceLocator.Bind<GUIService>(Gui);
        ServiceLocator.Bind<TimeService>(BindType.Lazy);
        ServiceLocator.Bind<UserService>(BindType.Lazy);
        ServiceLocator.Bind<InventoryService>(BindType.Lazy);
        ServiceLocator.Bind<XPSystemService>(BindType.Lazy);
        ServiceLocator.Bind<EnergySystemService>(BindType.Lazy);
        ServiceLocator.Bind<GlobalOptionsService>(BindType.Lazy);
        ServiceLocator.Bind<DailyTaskService>(BindType.Lazy);
        ServiceLocator.Bind<AchievementService>(BindType.Lazy);
        ServiceLocator.Bind<ConnectionChecker>(BindType.Lazy);
        ServiceLocator.Bind<GameService>(BindType.Lazy);
        Http = ServiceLocator.Get<IHttpService>();
    }

    protected IHttpService Http { get; }

    protected static T Service<T>()
        where T : class => ServiceLocator.Get<T>();

    /// <summary>Delivers a response to the services' response listeners.</summary>
    protected void Receive(string response, HttpStatusCode status = HttpStatusCode.OK)
    {
        (Server.Status, Server.Responses["news"]) = (status, response);
        // Sends a real request to a made-up endpoint, so the response takes the normal path to the
        // listeners. Afterwards the status is reset and the log emptied, and the test sees only
        // requests of its own.
        Finish(Http.Send(group: null, "news", new()));
        Server.Status = HttpStatusCode.OK;
        Server.TakeRequests();
    }

    /// <summary>Records every message and closes it immediately.</summary>
    internal sealed class RecordingGui : GUIService
    {
        private readonly List<string> _messages = [];

        /// <summary>Called while a message is open.</summary>
        public Action? OnMessage { get; set; }
        /// <summary>
        /// False unless a test sets it, so yes/no questions and test payments are declined by
        /// default.
        /// </summary>
        public bool Confirms { get; set; }

        public string[] TakeMessages()
        {
            // Copied before the list is cleared; the caller keeps its array while later messages
            // start from an empty list.
            string[] messages = [.. _messages];
            _messages.Clear();
            return messages;
        }

        public override Task PopupMessage(string message, bool needCloseButton)
        {
            _messages.Add(message);
            // Runs after the message is recorded and before the task completes, so the callback
            // acts while the caller is still waiting for the popup. ExperienceTests uses this to
            // start a second claim inside the first.
            OnMessage?.Invoke();
            return Task.CompletedTask;
        }

        /// <summary>
        /// Goes through PopupMessage, so it is recorded and triggers OnMessage like any other
        /// message.
        /// </summary>
        public override Task ShowNotEnoughMoneyOrBuyMore(BuyableBalanceData balanceData, int priceType, int amount) =>
            PopupMessage($"Not enough for {balanceData.ID}", needCloseButton: true);

        public override Task<int> ShowAgeGate() => Task.FromResult(18);

        public override Task<bool> ShowYesNoPopup(string text) => Task.FromResult(Confirms);

        public override Task<bool> ShowTestPayment(uint id, string price) => Task.FromResult(Confirms);

        public override Task ShowWaitingPopup() => Task.CompletedTask;

        public override Task CloseWaitingPopup() => Task.CompletedTask;
    }
}
