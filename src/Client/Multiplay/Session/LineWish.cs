using Microsoft.AspNetCore.SignalR.Client;

namespace Velmo.Multiplay;

/// <summary>What a line does when its turn comes.</summary>
internal delegate Task LineWish(HubConnection hub);
