using Engine.Net;

namespace RadazUvodarIderezi.Scripts.Core;

/// <summary>
/// A working copy of one element of a networked array, written back when the scope ends. The default scope belongs to
/// no array and writes nothing.
/// </summary>
public struct ModifyNetworkArrayScope<T>(NetworkArray<T> array, int index) : IDisposable
{
    private T _element = array.Length > 0 ? array[index] : default!;

    /// <summary>A reference, so that it can be changed through a <c>using</c> variable too.</summary>
    [System.Diagnostics.CodeAnalysis.UnscopedRef]
    public ref T Element => ref _element;

    public readonly void Dispose()
    {
        if (array.Length > 0)
        {
            array[index] = _element;
        }
    }
}
