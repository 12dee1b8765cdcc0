/*
 * Checks how the static service locator registers, finds, starts and ends services. The nested
 * services append "start" and "end" lines to the static Calls list, from which the tests read the
 * order of events. As both the locator and the list outlive a test, the constructor clears the
 * list and Dispose flushes the locator.
 */
using Korvat.Core;
using Korvat.Logging;

namespace Korvat.Tests;

public sealed class ServiceLocatorTests : IDisposable
{
    private static readonly List<string> Calls = [];

    public ServiceLocatorTests() => Calls.Clear();

    public void Dispose() => ServiceLocator.Flush();

    [Fact]
    public void A_service_is_found_by_its_class_its_interfaces_and_its_base_class()
    {
        ServiceLocator.Bind<Radio>(BindType.Lazy);
        Assert.True(ServiceLocator.HasContract<IRadio>());
        // A lazy bind makes the contracts known but creates nothing; the first Find below starts
        // the service, and later ones reuse it.
        Assert.Empty(Calls);

        var radio = ServiceLocator.Find<IRadio>();

        Assert.IsType<Radio>(radio);
        Assert.Same(radio, ServiceLocator.Find<Radio>());
        Assert.Same(radio, ServiceLocator.Find<Device>());
        Assert.Equal(["start Radio"], Calls);
    }

    [Fact]
    public void The_first_service_keeps_an_interface_that_two_share()
    {
        ServiceLocator.Bind<Radio>(BindType.Immediate);
        // Binding a service by its own class skips an interface that is already taken, without an
        // error.
        ServiceLocator.Bind(new Scanner());

        Assert.IsType<Radio>(ServiceLocator.Find<IRadio>());
        Assert.NotNull(ServiceLocator.Find<Scanner>());
    }

    [Fact]
    public void A_service_can_find_itself_while_it_starts()
    {
        var passed = default(Mirror);

        var bound = ServiceLocator.Bind<Mirror>(mirror => passed = mirror);

        Assert.Same(bound, passed);
        // Mirror looks itself up in Initialize, so the instance must be registered before it is
        // started; otherwise Reflection would be null.
        Assert.Same(bound, bound.Reflection);
    }

    [Fact]
    public void Wrong_binds_are_refused_and_register_nothing()
    {
        ServiceLocator.Bind<Radio>(BindType.Lazy);

        Assert.Equal("Cannot bind null instance", ErrorOf(() => ServiceLocator.Bind(default(Scanner)!)));
        Assert.Equal("Cannot bind type: IService", ErrorOf(() => ServiceLocator.Bind<IService>(BindType.Lazy)));
        Assert.Equal("Cannot bind type: String", ErrorOf(() => ServiceLocator.Bind("text")));
        // Naming a taken contract as the bind type throws, unlike a bind by the service's own
        // class that merely shares the interface.
        Assert.Equal("Cannot re-bind service type: IRadio", ErrorOf(() => ServiceLocator.Bind<IRadio>(new Scanner())));
        Assert.Null(ServiceLocator.Find<Scanner>());

        static string ErrorOf(Action bind) => Assert.Throws<ApplicationException>(bind).Message;
    }

    [Fact]
    public void A_flush_disposes_in_binding_order_and_continues_after_an_exception()
    {
        var errors = new List<string>();
        ServiceLocator.Bind<Radio>(BindType.Immediate);
        ServiceLocator.Bind<Faulty>(BindType.Immediate);
        ServiceLocator.Bind<Mirror>(BindType.Lazy);
        ServiceLocator.Bind(new Scanner());
        Log.ErrorAction += errors.Add;

        ServiceLocator.Flush();
        // Two delegates made from the same method of the same list are equal, so this removes the
        // handler added above.
        Log.ErrorAction -= errors.Add;

        // Mirror was lazy and never requested, so it is not started just to be ended. Faulty looks
        // for Radio after Radio has ended, and the single "start Radio" shows that this does not
        // bring it back.
        Assert.Equal(["start Radio", "start Scanner", "end Radio", "end Scanner"], Calls);
        Assert.Contains("cannot end", Assert.Single(errors));
        Assert.False(ServiceLocator.HasContract<Faulty>());
        // Would throw a re-bind error if the flush had left a contract behind.
        ServiceLocator.Bind<Radio>(BindType.Lazy);
    }

    [Fact]
    public void Releasing_a_service_leaves_the_contracts_of_others()
    {
        ServiceLocator.Bind<Radio>(BindType.Immediate);
        ServiceLocator.Bind(new Scanner());

        ServiceLocator.Release<Scanner>();

        Assert.Null(ServiceLocator.Find<Scanner>());
        // Scanner implements IRadio too, but the contract belongs to Radio and must survive the
        // release.
        Assert.IsType<Radio>(ServiceLocator.Find<IRadio>());
        Assert.Equal("end Scanner", Calls[^1]);
    }

    [Fact]
    public void Finding_allocates_nothing()
    {
        ServiceLocator.Bind<Radio>(BindType.Immediate);
        // A first lookup outside the measurement takes any one-time allocation.
        ServiceLocator.Find<IRadio>();

        var before = GC.GetAllocatedBytesForCurrentThread();
        ServiceLocator.Find<IRadio>();

        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
    }

    public interface IRadio : IService;

    public abstract class Device : IService, IDisposable
    {
        /// <summary>
        /// Uses the runtime type, so each derived service is logged under its own name.
        /// </summary>
        public virtual void Initialize() => Calls.Add($"start {GetType().Name}");

        public virtual void Dispose() => Calls.Add($"end {GetType().Name}");
    }

    public sealed class Radio : Device, IRadio;

    public sealed class Scanner : Device, IRadio;

    public sealed class Mirror : IService
    {
        public Mirror? Reflection { get; private set; }

        public void Initialize() => Reflection = ServiceLocator.Find<Mirror>();
    }

    public sealed class Faulty : IService, IDisposable
    {
        public void Initialize() { }

        public void Dispose()
        {
            ServiceLocator.Find<Radio>();
            throw new InvalidOperationException("cannot end");
        }
    }
}
