/*
 * Checks the states of tutorial steps with two milestones, of which the second depends on the
 * first. The constructor registers them as the frontend and the rifle-upgrade steps before the
 * facade is resolved from a test device. The tests then complete, fail or migrate them through the
 * facade and look at its states, at a scene object that follows them, at the stored file and at
 * the logged errors.
 */
using Engine.Injection;
using Game.Tests.PlayerData;
using RadazUvodarIderezi.Scripts.App;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Lobby;
using RadazUvodarIderezi.Scripts.PlayFab;
using static RadazUvodarIderezi.Scripts.Lobby.TutorialMilestoneFacade;

namespace Game.Tests.Tutorial;

public sealed class TutorialMilestoneTests : IDisposable
{
    private readonly TestServices _services = new();
    private readonly TemporaryFolder _data = new();
    private readonly Device _device;
    private readonly TutorialMilestoneFacade _tutorial;
    private readonly TutorialMilestoneAsset _first = new() { Name = "First", SaveWhenComplete = true };
    private readonly TutorialMilestoneAsset _second;

    public TutorialMilestoneTests()
    {
        _second = new() { Name = "Second", Dependencies = [_first] };
        var references = new GlobalAssetReferences
        {
            _frontendTutorialMilestones = [_first],
            _upgradeStarterRifleMilestones = [_second],
        };
        _device = new Device(_services, _data.Path, builder => builder.RegisterInstance(references)).LoadSaves();
        _tutorial = _device.Get<TutorialMilestoneFacade>();
    }

    [Fact]
    public void A_hint_appears_when_its_turn_comes_and_goes_when_what_it_depends_on_fails()
    {
        var hint = _device.Frames.Create("Hint");
        var watcher = _device.Frames.Create("Watcher");
        // The listeners sit on an object of their own, since the hint itself is switched off and
        // on by them.
        watcher.Add(new ActivationTutorialMilestoneListener { _targetSceneObject = hint, _activeState = true });
        _device.Get<Scope>().Inject(watcher.Add(new TutorialMilestoneListener { _milestone = _second }));
        List<State> states = [];
        _tutorial.BindToState(_second, states.Add);

        // Too early: the first step is still open, so this changes nothing, and failing the step
        // in this state throws.
        _tutorial.Complete(_second);
        Should.Throw<InvalidOperationException>(() => _tutorial.Fail(_second));
        hint.IsActive.ShouldBeFalse();
        _tutorial.Complete(_first);
        hint.IsActive.ShouldBeTrue();
        _tutorial.Complete(_second);
        // The failure reaches the dependent step even though that one was already completed.
        _tutorial.Fail(_first);

        states.ShouldBe([State.Inactive, State.Active, State.Completed, State.Failed]);
        _tutorial.IsCompleted(_second).ShouldBeFalse();
    }

    [Fact]
    public void A_step_that_was_tried_too_early_can_be_completed_in_its_turn_and_is_saved()
    {
        _tutorial.Complete(_second);
        _tutorial.Complete(_first);
        // The same call as two lines above, which had no effect then. Now the first step is done
        // and it counts.
        _tutorial.Complete(_second);

        _device.Until(() => _device.Saves.IsIdle);
        _device.StoredFiles["TutorialMilestoneState"].ShouldContain("Second");
    }

    [Theory]
    [InlineData(null, false)]
    [InlineData("2022.1", false)]
    [InlineData("2022.1.0", true)]
    public void Only_players_of_the_old_version_skip_the_menus_steps(string? previousVersion, bool skips)
    {
        // The inventory is loaded after the catalogue, and with it the player's rifle is found, so
        // the second step stays open in every row.
        _device.Await(_device.Get<CatalogueLoader>().LoadCatalogData);
        _device.Await(() =>
            _device
                .Get<LoadingRoot>()
                .DisplayTaskProgress("Inventory", LoadingType.Global, _device.Get<PlayFabInventoryFacade>().Load)
        );

        _tutorial.MigrateTutorialMilestones(previousVersion);

        (_tutorial.IsCompleted(_first), _tutorial.IsCompleted(_second)).ShouldBe((skips, false));
    }

    [Fact]
    public void A_player_without_the_starter_rifle_is_spared_its_upgrade()
    {
        // No inventory has been loaded here, so the migration finds no rifle, completes the
        // upgrade step and logs one error.
        _tutorial.MigrateTutorialMilestones(null);

        _tutorial.IsCompleted(_second).ShouldBeTrue();
        _device.Frames.TakeErrors().ShouldHaveSingleItem().ShouldContain("starter rifle");
    }

    public void Dispose()
    {
        // The device goes first, because it was built on the services and the folder.
        _device.Dispose();
        _services.Dispose();
        _data.Dispose();
    }
}
