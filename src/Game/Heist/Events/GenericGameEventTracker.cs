/*
 * Counts events of one variant into Value. Its life has a fixed order: construct it, call Build to
 * turn the blueprint into constraints, then subscribe it to a publisher. The publisher reads its
 * variant and required types once on subscribing, then calls HandleEvent for each event. An event
 * that meets the constraints changes Value and is reported to ValueChangeHandler.
 */
using Engine;
using Engine.Content;

namespace RadazUvodarIderezi.Scripts.Heist;

public enum GameEventCountMethod
{
    Add = 0,
    Subtract = 1,
    ExactValue = 2,
}

public interface IHandleGenericGameEventTrackerValueChanges
{
    /// <summary>Called after every event that counted, even if the value is the same.</summary>
    void OnGenericGameEventTrackerValueChange(int value);
}

/// <summary>Counts the events of one variant that meet its constraints. Authored as a template, of which a match builds a copy.</summary>
/// <param name="variant">What is counted.</param>
/// <param name="blueprint">What it has to be like.</param>
/// <param name="output">The value that an event brings; without one, each counts as one.</param>
/// <param name="countMethod">What is done with that value.</param>
public sealed class GenericGameEventTracker(
    GenericGameEventVariant variant,
    MetaDataConstraintsBlueprint blueprint = default,
    MetaDataType output = MetaDataType.None,
    GameEventCountMethod countMethod = GameEventCountMethod.Add
) : IGameEventSubscriber<GenericGameEvent>
{
    private const string NotBuilt =
        "Build() must be called on GenericGameEventTracker before it can be used as a subscriber.";

    [Serialized]
    internal GenericGameEventVariant _genericGameEventGenericGameEventVariant = variant;

    [Serialized]
    internal MetaDataConstraintsBlueprint _blueprint = blueprint;

    [Serialized]
    internal MetaDataType _outputMetaDataType = output;

    [Serialized]
    internal GameEventCountMethod _gameEventCountMethod = countMethod;

    /// <summary>
    /// Null until Build has run; both subscriber methods below use that to detect a tracker that
    /// was not built.
    /// </summary>
    private MetaDataConstraints? _metaDataConstraints;

    /// <summary>
    /// Leaves the variant Invalid, which Build refuses, so it has to be set before then.
    /// </summary>
    public GenericGameEventTracker()
        : this(GenericGameEventVariant.Invalid) { }

    /// <summary>
    /// Takes over the settings only. The copy starts with a Value of 0, without a handler, and
    /// needs its own Build.
    /// </summary>
    public GenericGameEventTracker(GenericGameEventTracker template)
        : this(
            template.GenericGameEventVariant,
            template._blueprint,
            template._outputMetaDataType,
            template._gameEventCountMethod
        ) { }

    public GenericGameEventVariant GenericGameEventVariant => _genericGameEventGenericGameEventVariant;
    public MetaDataConstraintsBlueprint MetaDataConstraintsBlueprint => _blueprint;
    public IHandleGenericGameEventTrackerValueChanges? ValueChangeHandler { get; set; }
    public int Value { get; private set; }

    public GenericGameEventTracker Build(MetaDataConstraintsFactory factory)
    {
        if (GenericGameEventVariant == GenericGameEventVariant.Invalid)
        {
            throw new InvalidOperationException(
                $"{nameof(GenericGameEventVariant)} must not be {GenericGameEventVariant}"
            );
        }

        _metaDataConstraints = factory.BuildMetaDataConstraints(_blueprint);
        return this;
    }

    public GameEventVariant GetRequiredVariant() => GenericGameEventVariant;

    /// <summary>
    /// Names what the publisher must gather: the constrained types plus the output type. A type
    /// that is both constrained and the output appears twice, which is harmless as the publisher
    /// counts requests and unsubscribing gives back the same number.
    /// </summary>
    public IEnumerable<MetaDataType> GetRequiredMetaDataTypes()
    {
        // The empty result lets a subscription go through, but no metadata is requested for this
        // tracker, even if Build follows later.
        if (_metaDataConstraints is not { MetaDataTypes: var types })
        {
            Application.Current.Log.Error(NotBuilt);
            return [];
        }

        return _outputMetaDataType == MetaDataType.None ? types : types.Append(_outputMetaDataType);
    }

    public void HandleEvent(GenericGameEvent gameEvent)
    {
        if (_metaDataConstraints is not { } constraints)
        {
            Application.Current.Log.Error(NotBuilt);
            return;
        }

        if (!constraints.MeetsConstraints(gameEvent.MetaData))
        {
            return;
        }

        if (_outputMetaDataType == MetaDataType.None)
        {
            // Without an output type there is no amount to apply, so ExactValue counts up by 1
            // just as Add does.
            Value += _gameEventCountMethod == GameEventCountMethod.Subtract ? -1 : 1;
        }
        else if (gameEvent.MetaData.TryGetValue(_outputMetaDataType, out var amount))
        {
            Value = Apply(_gameEventCountMethod, amount);
        }
        else
        {
            // The output type was requested on subscribing, so getting here means that neither the
            // sender nor its metadata root supplied it. Value stays as it was and the handler is
            // not told.
            Application.Current.Log.Error("GenericGameEvent met constraints, but output meta data was not found.");
            return;
        }

        // Called synchronously, while the publisher is still going through its listeners.
        ValueChangeHandler?.OnGenericGameEventTrackerValueChange(Value);
    }

    /// <summary>
    /// With a Value of 3 and an amount of 5, Add gives 8, Subtract gives -2 and ExactValue gives 5.
    /// There is no lower or upper limit.
    /// </summary>
    private int Apply(GameEventCountMethod method, int amount) =>
        method switch
        {
            GameEventCountMethod.Add => Value + amount,
            GameEventCountMethod.Subtract => Value - amount,
            GameEventCountMethod.ExactValue => amount,
            _ => throw new ArgumentOutOfRangeException(nameof(method), method, null),
        };
}
