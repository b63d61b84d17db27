using Content.Baking;
using Engine.Content;
using Engine.Net;
using Engine.Scenes;
using Microsoft.Extensions.Logging.Abstractions;
using Newtonsoft.Json;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Shared.Progression;

namespace Game.Tests.Loading;

/// <summary>
/// Queues whose configurations come from a server, in one package. The shop's level is the small package; the bank has
/// the same level, and the large package as a set piece. Nobody has authored the docks.
/// </summary>
internal sealed class ServedQueues : IDisposable
{
    private const string Package = "Matches";

    private readonly Entry<NetworkObject> _template = new(() => new SceneObject("Any").Add(new NetworkObject()), "Any")
    {
        Package = Package,
    };

    public ServedQueues()
    {
        Entry<MatchConfigAsset>[] configs = [];
        Served = new(noise =>
        {
            configs =
            [
                Config("ShopMatch", noise.Small.Reference),
                Config("BankMatch", noise.Small.Reference, noise.Large.Reference),
            ];
            return [_template, .. configs];
        });
        var type = typeof(MatchConfigAsset).FullName!;
        Lookup._entries =
        [
            .. configs.Select((config, index) => new AssetLookup.Entry(config.Name, type, index + 1, config.Reference)),
        ];
        Lookup.Initialize();
        Content = new(Queues, new(), Lookup, Served.Facade, NullLogger.Instance);
    }

    public ServedContent Served { get; }
    public AssetLookup Lookup { get; } = new();
    public MatchContent Content { get; }

    public MatchmakingQueueCatalogue Queues { get; } =
        JsonConvert.DeserializeObject<MatchmakingQueueCatalogue>(
            """
            {"Entries": [{"MatchmakingQueueName": "Bank", "PossibleMatchConfigIds": ["BankMatch"]},
                         {"MatchmakingQueueName": "Shop", "PossibleMatchConfigIds": ["ShopMatch"]},
                         {"MatchmakingQueueName": "Docks", "PossibleMatchConfigIds": ["DocksMatch"]}]}
            """
        )!;

    public void Dispose()
    {
        Content.Dispose();
        Served.Dispose();
    }

    private Entry<MatchConfigAsset> Config(string name, AssetReference level, params AssetReference[] placed)
    {
        var setPieces = new SetPieceConfigData
        {
            SetPieceConfigs =
            [
                new()
                {
                    TemplatePlacements = [.. placed.Select(one => new TemplateProxyDetails { AssetReference = one })],
                },
            ],
        };
        return new(
            () =>
                new()
                {
                    MatchConfig = new()
                    {
                        Scene = level,
                        SetPieceConfigJson = new(setPieces.ToJson()),
                        LevelConfigAsset = new()
                        {
                            LevelConfigs = [new() { Difficulty = Difficulty.Hard, ContractPayout = 900 }],
                        },
                        MatchModeTemplate = _template.Reference,
                        HeroCharacterTemplate = _template.Reference,
                    },
                },
            name
        )
        {
            Package = Package,
        };
    }
}
