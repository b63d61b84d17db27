/*
 * Keeps one bus per group, with its parameter volume, and the progress of the current snapshot
 * transition. Setting a parameter or starting a transition recomputes all buses at once, while
 * Update does so only until the transition ends. Sources take their gain from the bus that Find
 * returns.
 */
namespace Engine.Audio;

/// <summary>How one application has set a mixer. The asset stays as it was authored, since others may share it.</summary>
internal sealed class MixerState
{
    private readonly List<Bus> _buses = [];
    private float _progress = 1;
    private float _transitionSeconds;

    public MixerState(AudioMixer mixer)
    {
        Mixer = mixer;
        foreach (var group in mixer._groups)
        {
            // A parent listed after its child would not be found yet, and Find would hang the
            // child below the first bus.
            _buses.Add(new Bus(group, group.Parent is null ? null : Find(group.Parent)));
        }

        Refresh();
    }

    public AudioMixer Mixer { get; }

    public Bus Find(string name)
    {
        foreach (var bus in _buses)
        {
            if (bus.Name == name)
            {
                return bus;
            }
        }

        return _buses[0];
    }

    public float? GetParameter(string parameter) => _buses.Find(bus => bus.Parameter == parameter)?.ParameterDecibels;

    public bool SetParameter(string parameter, float decibels)
    {
        var isKnown = false;
        foreach (var bus in _buses)
        {
            if (bus.Parameter == parameter)
            {
                (bus.ParameterDecibels, isKnown) = (decibels, true);
            }
        }

        Refresh();
        return isKnown;
    }

    public void TransitionTo(AudioSnapshot? snapshot, float seconds)
    {
        foreach (var bus in _buses)
        {
            // Each bus starts from its present shading, so interrupting a transition causes no
            // jump.
            bus.HeadFor(snapshot?._groups.GetValueOrDefault(bus.Name) ?? default);
        }

        (_progress, _transitionSeconds) = (seconds > 0 ? 0 : 1, seconds);
        Refresh();
    }

    public void Update(float seconds)
    {
        if (_progress < 1)
        {
            // Never divides by zero, as TransitionTo sets progress to 1 unless seconds is
            // positive.
            _progress = Math.Min(_progress + seconds / _transitionSeconds, 1);
            Refresh();
        }
    }

    private void Refresh()
    {
        foreach (var bus in _buses)
        {
            bus.Refresh(_progress);
        }
    }
}
