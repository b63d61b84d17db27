using Engine.Audio;
using Engine.Content;
using Engine.Net;
using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.Heist;

/// <summary>Stages a moment: once the count has moved, things come and go one after the other, on every peer.</summary>
public sealed class SwitchInTurnOnNetworkValueChanged : SimulationBehaviour, IHandleNetworkValueChanges
{
    /// <summary>In the order of their seconds.</summary>
    [Serialized]
    internal Step[] _steps = [];

    private int _next;
    private float? _elapsed;

    /// <summary>Who joins late finds it over.</summary>
    public void OnNetworkValueChanged(NetworkedGenericGameEventTracker tracker) =>
        _elapsed ??= tracker.IsOldNews ? float.MaxValue : 0;

    protected override void Render()
    {
        if (_elapsed is not { } elapsed || _next == _steps.Length)
        {
            return;
        }

        _elapsed = elapsed + Application.Clock.DeltaTime;
        for (; _next < _steps.Length && _steps[_next].Seconds <= _elapsed; _next++)
        {
            _steps[_next].Take(isPast: elapsed == float.MaxValue);
        }
    }

    [Serializable]
    public sealed class Step
    {
        /// <summary>After the count has moved.</summary>
        public float Seconds;
        public SceneObject? Shown;
        public SceneObject? Hidden;

        /// <summary>What comes does so before the other goes, so that no frame has neither.</summary>
        internal void Take(bool isPast)
        {
            Shown?.IsActive = true;
            Hidden?.IsActive = false;
            if (isPast)
            {
                Shown
                    ?.GetAllInChildren<AudioSource>()
                    .FindAll(static sound => !sound.Loop)
                    .ForEach(static sound => sound.Stop());
            }
        }
    }
}
