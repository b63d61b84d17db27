namespace Engine.Audio;

/// <summary>A group of a mixer while it is played. It mixes nothing itself: its sounds take on its gain and muffling.</summary>
internal sealed class Bus(AudioMixer.GroupDefinition definition, Bus? parent)
{
    private GroupShading _from;
    private GroupShading _to;
    private GroupShading _shading;

    public string Name => definition.Name;
    public string Parameter => definition.Parameter;
    public float ParameterDecibels { get; set; }

    /// <summary>With all groups above it.</summary>
    public float Gain { get; private set; }

    /// <inheritdoc cref="Gain"/>
    public float TotalMuffling { get; private set; }

    public void HeadFor(GroupShading shading) => (_from, _to) = (_shading, shading);

    /// <summary>After its parent.</summary>
    public void Refresh(float progress)
    {
        _shading = new GroupShading(
            float.Lerp(_from.Decibels, _to.Decibels, progress),
            float.Lerp(_from.Muffling, _to.Muffling, progress)
        );
        var own =
            Decibels.ToGain(definition.Decibels)
            * Decibels.ToGain(ParameterDecibels)
            * Decibels.ToGain(_shading.Decibels);
        Gain = own * (parent?.Gain ?? 1);
        TotalMuffling = Arrival.Together(_shading.Muffling, parent?.TotalMuffling ?? 0);
    }
}
