using Velmo.Content.Music;

if (args is ["listen", .. var wanted]) return ListenCommand.Run(wanted);

Console.WriteLine("usage: content build | check | look | listen");
return 2;
