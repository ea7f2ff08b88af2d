Console.WriteLine("usage: content build | check | look | listen");
return 2;
