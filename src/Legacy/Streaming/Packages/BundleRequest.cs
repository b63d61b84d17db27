using System.Text;
using Engine;

namespace Legacy.Streaming;

/// <summary>A file on its way. Look at it each frame, and dispose it in the end, whether it has come or not.</summary>
public sealed class BundleRequest(Task<byte[]> reading) : IDisposable
{
    private Task<byte[]>? _reading = reading;

    public bool IsDone => _reading?.IsCompleted != false;

    /// <summary>Empty if the file has come, or may yet come.</summary>
    public string Error =>
        _reading is { IsCompleted: true, IsCompletedSuccessfully: false } failed
            ? failed.Exception?.InnerException?.Message ?? "It was given up."
            : "";

    public string Text => Encoding.UTF8.GetString(Bytes);

    private byte[] Bytes => _reading is { IsCompletedSuccessfully: true } done ? done.Result : [];

    /// <summary>None, with an error, if the file is no bundle.</summary>
    public List<T> LoadAll<T>()
    {
        try
        {
            return [.. BundleFile.Read(Bytes).OfType<T>()];
        }
        catch (Exception exception)
        {
            // Whatever a broken file makes of its reader, the bundle is unusable and the game goes on.
            Application.Current.Log.Error("A bundle cannot be read.", exception);
            return [];
        }
    }

    public void Dispose() => _reading = null;
}
