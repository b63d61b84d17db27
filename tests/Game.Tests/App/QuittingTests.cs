using System.Reactive.Disposables;
using Engine.Async;
using Engine.Device;
using Engine.Injection;
using RadazUvodarIderezi.Scripts.App;

namespace Game.Tests.App;

public sealed class QuittingTests : IDisposable
{
    private readonly TestApplication _test = new();
    private readonly Upload _upload = new();
    private readonly Scope _scope;

    public QuittingTests()
    {
        _scope = Scope.Build(
            "Root",
            builder =>
            {
                builder.RegisterLoggingAndQuitting(new() { Host = null });
                builder.RegisterInstance<IPreventQuitting>(_upload);
            }
        );
        _scope.Resolve<ForceQuit>().ObserveQuitCommand().Subscribe(_ => _scope.Dispose());
    }

    [Fact]
    public void Closing_the_window_while_loading_ends_at_once_although_a_service_fails_to_end()
    {
        var loading = Frame.Until(() => false, _scope.Ending);
        _scope.Own(Disposable.Create(() => throw new IOException("The disk is gone")));
        _scope.Resolve<ForceQuit>().ObserveQuitCommand().Subscribe(_ => throw new IOException("So is the listener"));

        _test.Application.Window.RequestClose();
        _test.Step();

        (_test.Application.ExitCode, loading.IsCanceled, _test.TakeErrors().Count).ShouldBe((7, true, 2));
    }

    [Fact]
    public void Work_that_never_ends_holds_the_quit_for_half_a_minute_and_the_first_code_counts()
    {
        _upload.PreventingQuit = true;

        _scope.Resolve<ForceQuit>().Quit(ExitCode.ShutdownRequested);
        _test.Pass(10);
        _test.Application.Window.RequestClose();
        _test.Pass(19.9f);
        _test.Application.ExitCode.ShouldBeNull();
        _test.Pass(0.2f);

        _test.Application.ExitCode.ShouldBe(4);
        _test.TakeErrors().ShouldHaveSingleItem();
    }

    [Fact]
    public void The_watchdog_ends_a_game_that_hangs_and_names_the_culprit()
    {
        using var aborted = new ManualResetEventSlim();
        var slept = TimeSpan.Zero;
        var watchdog = _test.Application.Facility<QuitWatchdog>();
        (watchdog.Sleep, watchdog.Abort) = (time => slept += time, aborted.Set);
        _upload.PreventingQuit = true;

        _scope.Resolve<ForceQuit>().Quit(ExitCode.Success);

        aborted.Wait(Machine.Patience).ShouldBeTrue();
        slept.TotalSeconds.ShouldBe(60);
        _test
            .Log.TakeLast(3)
            .Select(line => line.Message)
            .ShouldBe([
                "Force crash in 10",
                "Quit timeout. Forcing crash. Quit currently prevented by Upload",
                "Crash",
            ]);
    }

    public void Dispose() => _test.Dispose();

    private sealed class Upload : IPreventQuitting
    {
        public bool PreventingQuit { get; set; }
    }
}
