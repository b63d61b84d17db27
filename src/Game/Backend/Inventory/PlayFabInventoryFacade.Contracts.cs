using RadazUvodarIderezi.Shared.DataTransferObjects;

namespace RadazUvodarIderezi.Scripts.PlayFab;

public sealed partial class PlayFabInventoryFacade
{
    /// <summary>Pays what a match costs. Without this the services pay nothing for it.</summary>
    public async Task BeginContract(BeginContractRequest request) =>
        Merge(await Call<BeginContractResult>(CloudFunctionNames.BeginContract, request)).Complete();

    public async Task CancelContract(CancelContractRequest request) =>
        Merge(await Call<CancelContractResult>(CloudFunctionNames.CancelContract, request)).Complete();
}
