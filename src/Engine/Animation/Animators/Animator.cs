using Engine.Content;
using Engine.Scenes;

namespace Engine.Animation;

/// <summary>Drives the mixer on its object by the clock: named states, cross-fades, and parameters for their blends.</summary>
[FrameOrder(90)]
public sealed class Animator : Component
{
    [Serialized]
    internal AnimatorController _controller = null!;

    /// <summary>Plays along wherever it has a state of the same name, as a firearm does with the hands that hold it.</summary>
    [Serialized]
    internal Animator? _companion;

    private readonly Dictionary<string, float> _parameters = [];
    private RunningLayer[]? _layers;

    /// <summary>The current state of a layer has passed one of its clip's events.</summary>
    public event Action<AnimationEvent>? EventReached;

    public AnimatorController Controller => _controller;

    /// <summary>How fast its time runs, and that of its companion.</summary>
    public float Speed
    {
        get;
        set
        {
            field = value;
            _companion?.Speed = value;
        }
    } = 1;

    private RunningLayer[] Layers => _layers ??= StartLayers();

    public bool HasState(string state) => LayerOf(state) is not null;

    public bool IsPlaying(string state) => LayerOf(state)?.Current == state;

    /// <summary>Shows a state at once, from a fraction of its length.</summary>
    public void Play(string state, float normalizedTime = 0) => Enter(state, 0, normalizedTime);

    /// <summary>Fades over to the start of a state, unless that is playing already.</summary>
    public void CrossFade(string state, float seconds = 0.2f)
    {
        if (!IsPlaying(state))
        {
            Enter(state, seconds, 0);
        }
    }

    public float GetFloat(string parameter) => _parameters.GetValueOrDefault(parameter);

    /// <summary>Moves every blend that goes by this parameter.</summary>
    public void SetFloat(string parameter, float value)
    {
        if (GetFloat(parameter) == value)
        {
            return;
        }

        _parameters[parameter] = value;
        foreach (var layer in Layers)
        {
            foreach (var state in layer.States.Values)
            {
                state.SetParameter(parameter, value);
            }
        }
    }

    protected override void LateUpdate()
    {
        foreach (var layer in Layers)
        {
            layer.Advance(Clock.DeltaTime * Speed, EventReached);
        }
    }

    private void Enter(string state, float fadeSeconds, float normalizedTime)
    {
        var layer = LayerOf(state) ?? throw new ArgumentException($"{_controller.Name} has no state named {state}.");
        layer.FadeTo(state, fadeSeconds);
        layer.States[state].NormalizedTime = normalizedTime;
        if (_companion.IsAlive() && _companion.HasState(state))
        {
            _companion.Enter(state, fadeSeconds, normalizedTime);
        }
    }

    private RunningLayer? LayerOf(string state)
    {
        foreach (var layer in Layers)
        {
            if (layer.States.ContainsKey(state))
            {
                return layer;
            }
        }

        return null;
    }

    private RunningLayer[] StartLayers()
    {
        var mixer = SceneObject.Require<AnimationMixer>();
        return [.. _controller._layers.Select((layer, index) => new RunningLayer(layer, mixer.Layer(index)))];
    }
}
