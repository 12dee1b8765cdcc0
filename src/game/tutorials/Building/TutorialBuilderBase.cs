using Korvat.Client.Network;
using Korvat.Core;
using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;
using Stage;
using Talvo.GUI;
using Talvo.Player;

namespace Talvo.Tutorials;

/// <summary>Base class of the tutorial builders, with the tasks that several tutorials use.</summary>
public abstract class TutorialBuilderBase : ITutorialBuilder
{
    public abstract TutorialType Type { get; }

    public virtual TutorialType PreconditonType => Type.Previous();

    public virtual TutorialType NextType => Type.Next();

    public virtual NavigatorTabType DefaultTabRequirement => NavigatorTabType.None;

    public virtual bool CheckCompletedByClientData => false;

    protected static StepListBuilder ConditionalBuilder => StepListBuilder.GetBuilder(TutorialType.None);

    protected static MyUserData Me => ServiceLocator.Get<UserService>().Me;

    protected StepListBuilder Builder => StepListBuilder.GetBuilder(Type);

    public abstract Tutorial Build();

    public virtual Tutorial BuildCondition() => ConditionalBuilder.Build();

    protected static Task EnableInputValidator()
    {
        ServiceLocator.Get<TutorialService>().EnableInputValidator();
        return Task.CompletedTask;
    }

    protected static Task DisableInputValidator()
    {
        ServiceLocator.Get<TutorialService>().DisableInputValidator();
        return Task.CompletedTask;
    }

    /// <summary>Disables the swipe that switches to another agent.</summary>
    protected static Task DisableAgentSwipe()
    {
        FindView<GUIInventoryAgents>()?.SwipeComponent.IsEnabled = false;
        return Task.CompletedTask;
    }

    protected static bool CheckResponse(KorvatWebResponse response, string expectedEndpoint) =>
        response.Success && response.HttpRequest?.Endpoint == expectedEndpoint;

    /// <summary>Completes with the next successful response of that endpoint.</summary>
    protected static async Task WaitForNetworkResponse(string endpoint)
    {
        var responses = ServiceLocator.Get<IHttpService>().OnResponseArrived;
        Completion arrived = new();
        responses.AddListener(OnResponse);
        await arrived.Task;
        responses.RemoveListener(OnResponse);

        Task OnResponse(KorvatWebResponse response)
        {
            if (CheckResponse(response, endpoint))
                arrived.TrySet();
            return Task.CompletedTask;
        }
    }

    /// <summary>Completes with the service's next successful purchase through that endpoint.</summary>
    protected static Task WaitForTransaction(BuyableService service, string endpoint) =>
        WaitForEvent(service.InventoryTransactionSuccess, request => request.Endpoint == endpoint);

    /// <summary>Completes when the event is next raised with a matching value.</summary>
    protected static async Task WaitForEvent<T>(Dispatch<T> dispatch, Func<T, bool> matches)
    {
        Completion raised = new();
        dispatch.AddListener(OnRaised);
        await raised.Task;
        dispatch.RemoveListener(OnRaised);

        void OnRaised(T value)
        {
            if (matches(value))
                raised.TrySet();
        }
    }

    /// <summary>Repeats the steps after each failed attempt until the task completes.</summary>
    /// <param name="hasFailed">Polled every frame once the steps are done.</param>
    protected static async Task RepeatUntil(Task success, Tutorial steps, Func<bool> hasFailed)
    {
        while (!success.IsCompleted)
        {
            await steps.PerformAsync();
            await Wait.Until(() => success.IsCompleted || hasFailed());
        }
    }

    protected static T? FindView<T>()
        where T : GUIBase => ServiceLocator.Get<GUIManager>().FindActiveView(typeof(T)) as T;

    /// <summary>
    /// Returns the condition steps that open the tutorial's tab, which contains the given view, and enable the input validator.
    /// </summary>
    protected StepListBuilder ResumeOn(Type view) =>
        ConditionalBuilder
            .AddTaskTutorialStep("Open tab", () => OpenTab(view))
            .AddTaskTutorialStep("Enable Input validator", EnableInputValidator);

    protected Tutorial ResumeOnAgents() =>
        ResumeOn(typeof(GUIInventoryAgents)).AddTaskTutorialStep("Disable swipe", DisableAgentSwipe).Build();

    /// <summary>
    /// Waits until the menus are open, and opens the tutorial's tab if an earlier tutorial has ended on another one. Repeats the call,
    /// because it is ignored during another tab change.
    /// </summary>
    private async Task OpenTab(Type view)
    {
        var (service, manager) = (ServiceLocator.Get<GUIService>(), ServiceLocator.Get<GUIManager>());
        var tab = DefaultTabRequirement == NavigatorTabType.None ? NavigatorTabType.Agency : DefaultTabRequirement;
        await Wait.Until(() => service.IsTabOpen);
        while (!manager.IsScreenOpened(view))
        {
            await service.NavigatorHelper.OpenTab(tab, sender: this);
            await Wait.NextFrame;
        }
    }
}
