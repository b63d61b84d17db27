/*
 * Checks how presenters and buttons follow a task through waiting, success and failure. The tests
 * hold TaskCompletionSources, so they decide when and how a task ends, and read the state from the
 * words on the screen: "ready", "busy" or "failed". The class registers itself as the error popup
 * and so records the messages that a player would see.
 */
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.UI;

namespace Game.Tests.Presenters;

public sealed class TaskTests : IDisposable, IErrorPopup
{
    private readonly Workbench _bench;
    private readonly List<string> _popups = [];

    public TaskTests() => _bench = new(builder => builder.RegisterInstance(this).As<IErrorPopup>());

    private string Shown => string.Join(' ', _bench.Screen.ShownTexts);

    public void Dispose() => _bench.Dispose();

    Task IErrorPopup.ShowErrorPopup(Exception error)
    {
        _popups.Add(error.Message);
        return Task.CompletedTask;
    }

    [Fact]
    public void A_button_runs_one_task_at_a_time_and_recovers_from_its_failure()
    {
        var root = Workbench.Button(WithLooks<AsyncPresenter>().SceneObject).SceneObject;
        var button = _bench.Show(root.Add<AsyncButton>());
        List<TaskCompletionSource> purchases = [];
        // Each click that gets through adds one source, so the length of the list is the number of
        // tasks started.
        button.BindClick(() =>
        {
            purchases.Add(new());
            return purchases[^1].Task;
        });

        _bench.Screen.Click("ready");
        // The word has changed but the button is the same, and it must ignore this click while the
        // first task is pending.
        _bench.Screen.Click("busy");
        purchases.ShouldHaveSingleItem().SetException(new IOException("No line."));
        Shown.ShouldBe("failed");
        _popups.ShouldBe(["No line."]);
        _bench.Game.TakeErrors().ShouldHaveSingleItem();
        button.WaitForTaskToComplete().IsFaulted.ShouldBeTrue();

        // Just over the reset delay of 1 second that WithLooks sets, so the button is ready again.
        _bench.Game.Pass(1.1f);
        _bench.Screen.Click("ready");
        purchases[1].SetResult();
        Shown.ShouldBe("ready");

        // The second half of a double click.
        _bench.Screen.Click("ready");
        purchases.Count.ShouldBe(2);
        _bench.Game.Pass(0.6f);
        _bench.Screen.Click("ready");
        purchases.Count.ShouldBe(3);
    }

    [Fact]
    public void Only_the_result_of_the_task_that_is_bound_is_shown()
    {
        var template = WithLooks<BagLoader>();
        template.SceneObject.AddRect("Result").Add<Text>().SceneObject.Add<BagRow>();
        var loader = _bench.Show(template);
        TaskCompletionSource<Bag> first = new(),
            second = new();

        loader.Bind(first.Task);
        var binding = loader.Bind(second.Task);
        // This task was replaced before it ended, so its "cash" must not appear while the second
        // is pending.
        first.SetResult(new Bag("cash"));
        _bench.Game.Step();
        Shown.ShouldBe("busy");

        second.SetResult(new Bag("gold"));
        _bench.Game.Step();
        Shown.ShouldBe("ready gold");

        // Disposing of the binding runs the cleanup of BagRow, which empties its text; the look of
        // success stays.
        binding.Dispose();
        Shown.ShouldBe("ready");
    }

    [Fact]
    public void A_wait_for_a_click_ends_with_the_click_or_with_the_button()
    {
        var button = _bench.Show(Workbench.Button(Workbench.Rect("Go")));
        var clicked = button.WaitForClick(TestContext.Current.CancellationToken);
        _bench.Screen.Click(button);
        // Begun after the click, so only the destruction of the button can end this wait.
        var abandoned = button.WaitForClick(TestContext.Current.CancellationToken);

        button.SceneObject.DestroyImmediate();

        (clicked.IsCompletedSuccessfully, abandoned.IsCanceled).ShouldBe((true, true));
    }

    /// <summary>
    /// Builds a presenter whose three states each show one word, by which tests can read and click
    /// them.
    /// </summary>
    private static T WithLooks<T>()
        where T : AsyncPresenter, new()
    {
        var root = Workbench.Rect("Task");
        return root.Add(
            new T
            {
                _successParent = Look("ready"),
                _inProgressParent = Look("busy"),
                _errorParent = Look("failed"),
                _resetAfterErrorDelay = 1,
            }
        );

        SceneObject Look(string word) => root.AddRect(word).Add(new Text { Value = word }).SceneObject;
    }

    private sealed class BagLoader : AsyncPresenter<Bag, BagRow>;
}
