using System.Text;
using Engine.Files;

namespace Engine.Device;

/// <summary>Secrets by name, each in a file that only its owner can read. Any thread may use it.</summary>
public sealed class CredentialStore
{
    private readonly string? _folder = Application.Current.Device.DataFolder is { } data
        ? Path.Combine(data, "credentials")
        : null;
    private readonly Dictionary<string, string> _inMemory = [];
    private readonly Lock _lock = new();

    /// <summary>Null if there is none. One that is there and cannot be read is an error, so that nobody replaces it.</summary>
    public string? Read(string name)
    {
        lock (_lock)
        {
            if (_folder is null)
            {
                return _inMemory.GetValueOrDefault(name);
            }

            return File.Exists(PathOf(name)) ? File.ReadAllText(PathOf(name)) : null;
        }
    }

    public void Write(string name, string secret)
    {
        lock (_lock)
        {
            if (_folder is null)
            {
                _inMemory[name] = secret;
                return;
            }

            AtomicFile.Write(PathOf(name), Encoding.UTF8.GetBytes(secret), ownerOnly: true);
        }
    }

    public void Delete(string name)
    {
        lock (_lock)
        {
            _inMemory.Remove(name);
            if (Directory.Exists(_folder))
            {
                File.Delete(PathOf(name));
            }
        }
    }

    private string PathOf(string name) => Path.Combine(_folder!, Uri.EscapeDataString(name));
}

public static class CredentialExtensions
{
    extension(Application application)
    {
        public CredentialStore Credentials => application.Facility<CredentialStore>();
    }
}
