namespace Vantaro;

/// <summary>The icons of the dialogs' Chinese answers, by which a player who can't read them tells them apart.</summary>
public static class AnswerIcons
{
    /// <summary>Writes an answer on its button with its icon, and what follows a line break smaller below.</summary>
    public static void ShowAnswer(this Button button, string answer)
    {
        var lines = answer.Split('\n', 2);
        (button.Text, button.Detail) = (lines[0], lines.ElementAtOrDefault(1) ?? "");
        button.Icon = For(button.Text);
    }

    /// <summary>Empty for an answer that needs none.</summary>
    private static string For(string answer) => answer switch
    {
        "是" or "好" => "check",
        "否" or "不了" or "取消" => "close",
        "购买" => "bag",
        "获取资金" => "coin",
        "还原" or "恢复" => "undo",
        "离开" or "菜单" => "exit",
        "立即开始" or "开始训练" => "play",
        "即刻训练" => "target",
        _ => "",
    };
}
