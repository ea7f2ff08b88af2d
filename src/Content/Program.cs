using Velmo.Content.Music;

if (args is ["score", var name])
{
    Score score = Composer.Compose(SongReader.ReadAll().Single(page => page.Name.StartsWith(name, StringComparison.Ordinal)));
    Console.Write(ScoreText.Write(score));
    Console.WriteLine(ScoreReport.Of(score));
    return 0;
}

Console.WriteLine("usage: content build | check | look | listen");
return 2;
