namespace RadazUvodarIderezi.Scripts.Core;

/// <summary>A curve through four ascending keys. Gradients count for the whole way between two keys, however long.</summary>
public readonly record struct FastCurve(Vector4 Keys, Vector4 Values, Vector4 Gradients)
{
    public float Evaluate(float key)
    {
        if (key <= Keys[0])
        {
            return Values[0];
        }

        for (var i = 1; i < 4; i++)
        {
            if (key <= Keys[i])
            {
                var t = (key - Keys[i - 1]) / (Keys[i] - Keys[i - 1]);
                return VectorMathUtils.HermiteSpline(Values[i - 1], Values[i], Gradients[i - 1], Gradients[i], t);
            }
        }

        return Values[3];
    }
}
