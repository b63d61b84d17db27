using System.Runtime.CompilerServices;

namespace Engine.Rendering;

/// <summary>
/// The light at a point, for surfaces that face any way: nine spherical harmonics for red, green and blue. They are the
/// factors of 1, y, z, x, xy, yz, 3z² - 1, xz and x² - y².
/// </summary>
[InlineArray(Length)]
public struct LightProbe
{
    public const int Length = 9;

    private Vector3 _first;

    /// <summary>Towards where most light comes from; the longer, up to 1, the more it comes from there alone.</summary>
    public readonly Vector3 MainDirection
    {
        get
        {
            var lean = new Vector3(Vector3.Sum(this[3]), Vector3.Sum(this[1]), Vector3.Sum(this[2]));
            return lean / Math.Max(Math.Max(2 * Vector3.Sum(this[0]), lean.Length()), 1e-5f);
        }
    }

    /// <summary>Adds light from one direction, so that white paper that faces it shows about as <paramref name="light"/>.</summary>
    public void AddLight(Vector3 towards, Vector3 light)
    {
        var (x, y, z) = (towards.X, towards.Y, towards.Z);
        const float Second = 5 / 16f;
        this[0] += light / 4;
        this[1] += light * (y / 2);
        this[2] += light * (z / 2);
        this[3] += light * (x / 2);
        this[4] += light * (Second * 3 * x * y);
        this[5] += light * (Second * 3 * y * z);
        this[6] += light * (Second / 4 * (3 * z * z - 1));
        this[7] += light * (Second * 3 * x * z);
        this[8] += light * (Second * 0.75f * (x * x - y * y));
    }

    public void Add(in LightProbe other, float weight)
    {
        for (var i = 0; i < Length; i++)
        {
            this[i] += other[i] * weight;
        }
    }

    /// <summary>How white paper shows that faces along <paramref name="normal"/>.</summary>
    public readonly Vector3 Evaluate(Vector3 normal)
    {
        var (x, y, z) = (normal.X, normal.Y, normal.Z);
        var broad = this[0] + this[1] * y + this[2] * z + this[3] * x;
        var fine =
            this[4] * (x * y)
            + this[5] * (y * z)
            + this[6] * (3 * z * z - 1)
            + this[7] * (x * z)
            + this[8] * (x * x - y * y);
        return Vector3.Max(broad + fine, Vector3.Zero);
    }
}
