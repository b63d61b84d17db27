/*
 * Holds the sum of weighted squared distances to many planes in ten numbers, so its size does not
 * grow with the planes. OfPlane and OfPoint make the terms, + merges them, At evaluates the sum at
 * a place and Least solves for the best place.
 */
namespace Content.Afar;

/// <summary>A weighted sum of squared distances to planes: a symmetric matrix, a vector and a constant.</summary>
internal readonly record struct Quadric(
    double XX,
    double XY,
    double XZ,
    double YY,
    double YZ,
    double ZZ,
    double X,
    double Y,
    double Z,
    double Constant
)
{
    /// <summary>That of all its planes together.</summary>
    public double Weight => XX + YY + ZZ;

    /// <summary>
    /// The normal must have length 1, or both distances and Weight are scaled by its squared
    /// length. For the plane z = 2 with weight 3, ZZ is 3, Z is -6 and Constant is 12; At z = 5
    /// gives 27, which is 3 times 3 squared.
    /// </summary>
    public static Quadric OfPlane(Vector3 point, Vector3 normal, double weight)
    {
        double x = normal.X,
            y = normal.Y,
            z = normal.Z;
        var offset = -(x * point.X + y * point.Y + z * point.Z);
        var (wx, wy, wz) = (weight * x, weight * y, weight * z);
        return new(
            wx * x,
            wx * y,
            wx * z,
            wy * y,
            wy * z,
            wz * z,
            wx * offset,
            wy * offset,
            wz * offset,
            weight * offset * offset
        );
    }

    /// <summary>
    /// Squared distances to three planes at right angles add up to the squared distance to the
    /// point. Weight therefore grows by three times the weight given.
    /// </summary>
    public static Quadric OfPoint(Vector3 point, double weight) =>
        OfPlane(point, Vector3.UnitX, weight)
        + OfPlane(point, Vector3.UnitY, weight)
        + OfPlane(point, Vector3.UnitZ, weight);

    public static Quadric operator +(in Quadric a, in Quadric b) =>
        new(
            a.XX + b.XX,
            a.XY + b.XY,
            a.XZ + b.XZ,
            a.YY + b.YY,
            a.YZ + b.YZ,
            a.ZZ + b.ZZ,
            a.X + b.X,
            a.Y + b.Y,
            a.Z + b.Z,
            a.Constant + b.Constant
        );

    public double At(Vector3 point)
    {
        double x = point.X,
            y = point.Y,
            z = point.Z;
        return x * (XX * x + 2 * (XY * y + XZ * z + X))
            + y * (YY * y + 2 * (YZ * z + Y))
            + z * (ZZ * z + 2 * Z)
            + Constant;
    }

    /// <summary>Where the sum is least, and how much it is there.</summary>
    public (Vector3 Point, double Error) Least()
    {
        // Cofactors of the symmetric matrix, whose inverse solves for the place where the slope is
        // zero. The determinant must not be 0, as it is for a single plane, where no one point is
        // best.
        var (a, b, c) = (YY * ZZ - YZ * YZ, XZ * YZ - XY * ZZ, XY * YZ - XZ * YY);
        var (d, e, f) = (XX * ZZ - XZ * XZ, XY * XZ - XX * YZ, XX * YY - XY * XY);
        var scale = -1 / (XX * a + XY * b + XZ * c);
        var (x, y, z) = (
            scale * (a * X + b * Y + c * Z),
            scale * (b * X + d * Y + e * Z),
            scale * (c * X + e * Y + f * Z)
        );
        // At the solution the matrix part equals minus the vector part, so half of the doubled
        // vector term is left. The error belongs to the place before it is rounded to floats.
        return (new Vector3((float)x, (float)y, (float)z), X * x + Y * y + Z * z + Constant);
    }
}
