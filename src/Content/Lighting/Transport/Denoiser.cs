namespace Content.Lighting;

/// <summary>
/// Averages each sample with those near it on the same surface. It works in the world and not in the lightmap, so no
/// seam shows between charts; and a buried sample takes its neighbours' light, so no black creeps out from under walls.
/// </summary>
internal static class Denoiser
{
    /// <summary>In texels.</summary>
    private const float Reach = 2.8f;

    /// <summary>Of a cell crowded with small details, only about this many are asked.</summary>
    private const int MostPerCell = 48;

    public static Arrival[] Combine(Sample[] samples, Arrival[] direct, Surroundings[] around)
    {
        var cells = Enumerable
            .Range(0, samples.Length)
            .GroupBy(index => CellOf(samples[index]))
            .ToDictionary(cell => cell.Key, cell => cell.ToArray());
        var result = new Arrival[samples.Length];
        Parallel.ForEach(
            cells,
            cell =>
            {
                var neighbours = new List<int>();
                for (var i = 0; i < 27; i++)
                {
                    var key = cell.Key with
                    {
                        X = cell.Key.X + i % 3 - 1,
                        Y = cell.Key.Y + i / 3 % 3 - 1,
                        Z = cell.Key.Z + i / 9 - 1,
                    };
                    var members = cells.GetValueOrDefault(key, []);
                    for (var member = 0; member < members.Length; member += 1 + members.Length / MostPerCell)
                    {
                        if (!around[members[member]].IsBuried)
                        {
                            neighbours.Add(members[member]);
                        }
                    }
                }

                foreach (var index in cell.Value)
                {
                    result[index] = Average(index, neighbours, samples, direct, around);
                }
            }
        );
        return result;
    }

    /// <summary>Samples meet only those of their room that are about as dense and face about the same way.</summary>
    private static Cell CellOf(in Sample sample)
    {
        var level = (int)MathF.Ceiling(MathF.Log2(sample.Spacing) * 2);
        var place = Vector3.Round(sample.Position / (Reach * MathF.Pow(2, level / 2f)));
        var lean = Vector3.Abs(sample.Normal);
        var axis =
            lean.Y > 0.72f ? 1
            : lean.X > lean.Z ? 0
            : 2;
        return new Cell(
            sample.Room,
            level * 6 + axis * 2 + (sample.Normal[axis] < 0 ? 1 : 0),
            (int)place.X,
            (int)place.Y,
            (int)place.Z
        );
    }

    private static Arrival Average(
        int index,
        List<int> neighbours,
        Sample[] samples,
        Arrival[] direct,
        Surroundings[] around
    )
    {
        var (own, isBuried) = (samples[index], around[index].IsBuried);
        var ownWeight = isBuried ? 1e-6f : 1;
        var (sharp, sharpWeight, soft, softWeight) = (
            direct[index] * ownWeight,
            ownWeight,
            around[index].Arrival * ownWeight,
            ownWeight
        );
        foreach (var other in neighbours)
        {
            var offset = (samples[other].Position - own.Position) / own.Spacing;
            var nearness = 1 - offset.LengthSquared() / (Reach * Reach);
            var likeness = (Vector3.Dot(samples[other].Normal, own.Normal) - 0.85f) / 0.15f;
            var flatness = 1 - Math.Abs(Vector3.Dot(offset, own.Normal)) * 2.5f;
            if (other == index || nearness <= 0 || likeness <= 0 || flatness <= 0)
            {
                continue;
            }

            // Shadows get only enough blur to hide the grid; bounced light gets much, but keeps its dark corners.
            var weight = nearness * likeness * flatness;
            var close = MathF.Pow(nearness, 9) * weight * likeness;
            weight *= isBuried
                ? close
                : Math.Max(0.02f, 1 - Math.Abs(around[other].Openness - around[index].Openness) * 7);
            (sharp, sharpWeight) = (sharp + direct[other] * close, sharpWeight + close);
            (soft, softWeight) = (soft + around[other].Arrival * weight, softWeight + weight);
        }

        // Real corners are darker than so coarse a grid can find.
        var corner = isBuried ? 0.7f : float.Lerp(0.45f, 1, around[index].Openness);
        return sharp * (1 / sharpWeight) + soft * (corner / softWeight);
    }

    private readonly record struct Cell(int Room, int Kind, int X, int Y, int Z);
}
