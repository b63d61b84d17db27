using Engine.Scenes;
using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Shared.Progression;

namespace Game.Tests.Loading;

public sealed class MatchContentTests : IDisposable
{
    private readonly ServedQueues _queues = new();

    private ServedContent Served => _queues.Served;

    public void Dispose() => _queues.Dispose();

    [Fact]
    public void A_configuration_is_loaded_once_and_kept_until_the_end()
    {
        var config = Served.Game.Await(_queues.Content.GetMatchConfig("bankmatch"));
        Served.Game.Step(5);

        (config.Id.Value, config.GetLevelConfig(Difficulty.Hard).ContractPayout).ShouldBe(("BankMatch", 900));
        _queues.Content.GetMatchConfig("BankMatch").IsCompletedSuccessfully.ShouldBeTrue();
        Served.PackageRequests.ShouldHaveSingleItem("the level is not fetched with it");
        config.LevelConfigAsset.IsAlive().ShouldBeTrue();

        _queues.Content.Dispose();
        Served.Game.Step(5);

        config.LevelConfigAsset.IsAlive().ShouldBeFalse();
    }

    [Fact]
    public void Preloading_fetches_the_level_and_its_set_pieces_tells_their_size_and_lets_them_go()
    {
        var step = Preload("Bank");
        Served.Game.Await(step.Task);

        Served.PackageRequests.Count.ShouldBe(3);
        using var handle = Served.Facade.GetLoadHandle(new[] { Served.Large.Reference, Served.Small.Reference });
        var packages = Served.Game.Await(handle.DownloadModelTask).Dependencies;
        var size = packages.Sum(package => package.Key!.Size);
        step.Result.Status.ShouldBe(new(1, size, size));
        handle.Dispose();
        packages.ShouldAllBe(package => package.IsComplete && package.ReferenceCount == 0);
    }

    [Fact]
    public void An_unknown_queue_needs_nothing_but_one_without_its_configuration_fails()
    {
        Served.Game.Await(Preload("Nowhere").Task);

        Should
            .Throw<InvalidKeyException>(() => Served.Game.Await(Preload("Docks").Task))
            .Message.ShouldContain("DocksMatch");
        Served.PackageRequests.ShouldBeEmpty();
    }

    [Fact]
    public void Set_pieces_are_read_from_their_stored_form_and_survive_being_written()
    {
        var read = SetPieceConfigData.FromJson(
            $$$"""
            {"Unknown": 1, "SpawnPointParentConfigs": null,
             "SetPieceConfigs": [{"TemplatePlacements": [{"Position": {"x": 1, "y": 2, "z": 3}}]}],
             "SetPieceGrabBagConfigs": [{"DesiredSetPieceCount": 2, "PotentialSetPieces": [{"SetPieceIndex": 4, "Weight": 7}],
               "OverrideCounts": {"list": [{"Key": {{{(int)Difficulty.Hard}}}, "Value": 5}, {"Key": {{{(int)
                Difficulty.Hard}}}, "Value": 6}]}}]}
            """
        );

        var data = SetPieceConfigData.FromJson(read.ToJson());

        var bag = data.SetPieceGrabBagConfigs.ShouldHaveSingleItem();
        (bag.GetActualDesiredCount(Difficulty.Easy), bag.GetActualDesiredCount(Difficulty.Hard)).ShouldBe((2, 5));
        bag.PotentialSetPieces.ShouldBe([new(4, 7)]);
        data.SetPieceConfigs[0].TemplatePlacements[0].Position.ShouldBe(new(1, 2, 3));
        data.SpawnPointParentConfigs.ShouldBeEmpty();
    }

    private TaskProgress Preload(string queue) =>
        Served
            .Scope.Resolve<TaskProgressFactory>()
            .CreateTaskProgress(
                "DOWNLOAD",
                step => _queues.Content.PreloadMatchmakingQueue(step, queue),
                LogLevel.Trace
            );
}
