using Engine;
using Engine.Content;
using Engine.Scenes;

namespace Legacy.Ui;

/// <summary>An asset of which there is one, found by its type.</summary>
public abstract class DataAssetSingleton<T> : DataAsset
    where T : DataAssetSingleton<T>
{
    public const string SingletonBasePath = "Singletons";

    /// <summary>Null, with an error, if there is none.</summary>
    public static T? Instance
    {
        get
        {
            var holder = Application.Current.Facility<Holder>();
            return holder._instance.IsAlive() ? holder._instance : holder._instance = Find();
        }
    }

    private static T? Find()
    {
        var found = Resources.Current.LoadAll<T>(SingletonBasePath);
        if (found.Count != 1)
        {
            Application.Current.Log.Error(
                found.Count == 0 ? $"There is no {typeof(T).Name}." : $"There are several {typeof(T).Name}."
            );
        }

        return found.FirstOrDefault();
    }

    private sealed class Holder
    {
        public T? _instance;
    }
}
