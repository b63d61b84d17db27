namespace RadazUvodarIderezi.Scripts.PlayFab;

public interface IPushGlobalEntityObjectModels
{
    /// <summary>Marks live save models as changed; they are written within three seconds.</summary>
    void PushGlobalEntityObjectModels(params object[] models);
}
