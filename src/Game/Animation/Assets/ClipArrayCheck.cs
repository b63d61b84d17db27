using Engine.Animation;
using Engine.Content;

namespace RadazUvodarIderezi.Scripts.Presentation;

/// <summary>Finds arrays of clips that are too short for their blends, or whose names suggest a wrong order.</summary>
internal sealed class ClipArrayCheck(string asset, bool markersEndNames)
{
    private const StringComparison AnyCase = StringComparison.OrdinalIgnoreCase;

    public List<string> Errors { get; } = [];
    public List<string> Warnings { get; } = [];

    public ClipArrayCheck Count(Motion[] clips, BlendShape shape, string array, string end = "!")
    {
        if (clips.Length < shape.Count)
        {
            Errors.Add($"{array} does not have sufficient number of animations{end}");
        }

        return this;
    }

    /// <summary>The markers are separated by spaces, and each begins with the prefix.</summary>
    public ClipArrayCheck Names(Motion[] clips, string markers, string prefix = "")
    {
        if (asset.Contains("Weapon", StringComparison.Ordinal) || asset.Contains("None", StringComparison.Ordinal))
        {
            return this;
        }

        foreach (var (name, marker) in clips.Zip(markers.Split(' '), (clip, marker) => (clip.Name, prefix + marker)))
        {
            var isMarked = markersEndNames ? name.EndsWith(marker, AnyCase) : name.Contains(marker, AnyCase);
            if (!isMarked && !name.Equals("empty", AnyCase))
            {
                var relation = markersEndNames ? "end with" : "contain";
                Warnings.Add(
                    $"{asset}: {name} does not {relation} {marker}! Please check if the animation is correct."
                );
            }
        }

        return this;
    }

    /// <summary>Warnings go to the baker's output; errors fail the bake, since such a blend cannot be built.</summary>
    public void Report()
    {
        Warnings.ForEach(Console.Error.WriteLine);
        if (Errors.Count > 0)
        {
            throw new ContentException(string.Join(' ', Errors));
        }
    }
}
