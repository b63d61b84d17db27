using Engine.Content;
using Engine.Injection;
using Engine.Net;

namespace RadazUvodarIderezi.Scripts.Heist;

public interface IInvokeGenericGameEvents
{
    GenericGameEventVariant GenericGameEventVariant { get; }
}

/// <summary>Publishes one kind of event into the nearest root when its owner says so, on the authority only.</summary>
public sealed class GenericGameEventInvoker : SimulationBehaviour, IInvokeGenericGameEvents
{
    /// <summary>Describes the events' sender: the nearest root unless it is set.</summary>
    [AutoGet(AutoGetStrategy.Parents)]
    internal MetaDataRoot? _metaDataRoot;

    [Serialized]
    internal GenericGameEventVariant _genericGameEventVariant;

    [Inject]
    private NetworkRunner _networkRunner = null!;

    private GameEventPublisher<GenericGameEvent>? _publisher;

    public GenericGameEventVariant GenericGameEventVariant => _genericGameEventVariant;

    /// <param name="metaData">Carried along, except for what the metadata root provides itself.</param>
    public void BuildAndPublish(Dictionary<MetaDataType, int>? metaData = null)
    {
        if (!_networkRunner.IsServer)
        {
            return;
        }

        _publisher ??=
            SceneObject.GetInParents<GameEventRoot>()?.GetGenericGameEventPublisher()
            ?? throw new InvalidOperationException($"{this} has no {nameof(GameEventRoot)} on or above it.");
        _publisher.BuildAndPublish(new BuildInfo(new(_genericGameEventVariant, _metaDataRoot), metaData), Populate);
    }

    private static void Populate(BuildInfo info, GenericGameEvent gameEvent, IReadOnlyList<MetaDataType> required)
    {
        if (info.Given is { } given)
        {
            foreach (var (type, value) in given)
            {
                gameEvent.MetaData[type] = value;
            }
        }

        info.Source.MetaDataRoot?.PopulateMetaData(required, gameEvent.MetaData);
    }

    private readonly record struct BuildInfo(GenericGameEventBuildInfo Source, Dictionary<MetaDataType, int>? Given)
        : IGameEventBuildInfo
    {
        public GameEventVariant Variant => Source.Variant;
    }
}
