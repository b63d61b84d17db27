/*
 * Has no members, so only the session ticket tells whose inventory is meant.
 */
namespace Backend.ClientModels;

[Operation("Client/GetUserInventory")]
public sealed class GetUserInventoryRequest : IRequest<GetUserInventoryResult>;
