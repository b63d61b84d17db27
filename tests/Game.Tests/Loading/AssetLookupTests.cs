using Content.Baking;
using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Scripts.App;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Shared.Serialization;

namespace Game.Tests.Loading;

public sealed class AssetLookupTests : IDisposable
{
    private readonly TestApplication _game = new();
    private readonly TemporaryFolder _folder = new();
    private readonly Entry<Stats> _rifle = new(() => new(), "Rifle") { Package = "Stats" };
    private readonly Entry<Stats> _pistol = new(() => new(), "Pistol") { Package = "Stats" };
    private readonly Entry<ModelId> _model = new(
        () => new SceneObject("Rifle").Add<Model>().SceneObject.Add<ModelId>(),
        "Rifle"
    )
    {
        Package = "Models",
    };
    private readonly Scope _scope;

    public AssetLookupTests()
    {
        var table = new Entry<AssetLookup>(() => AssetTable.Of([_rifle, _pistol, _model]), "Lookup")
        {
            Package = "Build",
        };
        Baker.Bake([_rifle, _pistol, _model, table], _folder.Path);
        _game.Application.Content.Local = new FolderSource(_folder.Path);
        _scope = Scope.Build(
            "Assets",
            builder =>
            {
                builder.RegisterLoggingAndQuitting();
                builder.RegisterDataAsset(_game.Application.Content.Load<AssetLookup>(table.Address).Value);
                builder.Register<TaskProgressFactory>();
                builder.RegisterLoadingFacade();
                builder.Register<AssetCache>();
                builder.Register<AssetCache<Stats>>();
                builder.Register<AssetCache<Model>>();
            }
        );
    }

    public void Dispose()
    {
        _scope.Dispose();
        _game.Dispose();
        _folder.Dispose();
    }

    [Fact]
    public void The_baked_table_ties_short_id_number_and_reference_together_for_each_type()
    {
        var lookup = _scope.Resolve<AssetLookup>();

        var id = lookup.GetNetworkAssetId<Stats>("rifle");
        lookup.GetAssetReference<Stats>(id).AssetGuid.ShouldBe(_rifle.Guid);
        lookup.GetNetworkAssetId(_rifle.Reference).ShouldBe(id);
        lookup.GetAssetReference<Model>("Rifle").AssetGuid.ShouldBe(_model.Guid);
        lookup.TryGetAssetReference(_model.Value.SceneObject, out var byObject).ShouldBeTrue();
        byObject.AssetGuid.ShouldBe(_model.Guid);

        lookup.GetAssetReference<Model>("Pistol").IsSet.ShouldBeFalse();
        Should
            .Throw<InvalidKeyException>(() => lookup.GetAssetReference<Stats>(default(NetworkAssetId)))
            .Message.ShouldBe("Unknown: [NetworkAssetId: 0]");
    }

    [Fact]
    public void The_bake_refuses_a_short_id_that_the_table_would_miss()
    {
        Entry unlisted = new Entry<SceneObject>(() => new SceneObject("A").Add<ModelId>().SceneObject, "A")
        {
            Package = "P",
        };
        Entry misnamed = new Entry<Stats>(() => new() { Name = "Other" }, "B") { Package = "P" };

        var faults = Should.Throw<ContentException>(() => Baker.Bake([unlisted, misnamed], _folder["other"])).Message;

        faults.ShouldContain("'P/A' has a short id");
        faults.ShouldContain("'P/B' has the short id 'Other'");
    }

    [Fact]
    public void Preloaded_assets_are_found_without_garbage_and_go_with_the_cache()
    {
        var (stats, models) = (_scope.Resolve<AssetCache<Stats>>(), _scope.Resolve<AssetCache<Model>>());
        var steps = _scope.Resolve<TaskProgressFactory>();

        _game.Await(steps.CreateTaskProgress("STATS", stats.PreloadEveryAsset, LogLevel.Trace).Task);
        _game.Await(steps.CreateTaskProgress("MODELS", models.PreloadEveryAsset, LogLevel.Trace).Task);

        stats.AllAssets.Select(asset => asset.Name).ShouldBe(["Pistol", "Rifle"]);
        var model = models.GetAsset("Rifle");
        Allocations.Of(() => stats.GetAsset("Rifle")).ShouldBe(0);
        Should.Throw<KeyNotFoundException>(() => models.GetAsset("Pistol")).Message.ShouldContain("Pistol");
        models.Dispose();
        model.IsAlive().ShouldBeFalse();
    }

    [Fact]
    public void Neither_a_failed_nor_a_cancelled_lazy_load_spoils_the_asset_for_others()
    {
        var cache = _scope.Resolve<AssetCache>();
        var package = Directory.GetFiles(_folder.Path, "Stats_*").Single();
        File.Move(package, _folder["away"]);
        Should
            .Throw<ContentException>(() => _game.Await(cache.LoadAssetAsync<Stats>(_rifle.Reference)))
            .Message.ShouldContain("missing");
        File.Move(_folder["away"], package);

        _ = cache.LoadAssetAsync<Stats>(_rifle.Reference, new CancellationToken(canceled: true));

        _game.Await(cache.LazyLoadAssetAsync<Stats>("Rifle")).Name.ShouldBe("Rifle");
        _game.Application.Content.ReferenceCount("Stats").ShouldBe(1);
    }

    private sealed class Stats : DataAsset, IHaveShortId
    {
        public ShortId ShortId => Name;
    }

    private sealed class Model : Component;

    private sealed class ModelId : HasShortId<Model>;
}
